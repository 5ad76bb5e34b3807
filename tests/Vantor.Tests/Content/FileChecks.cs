using System.Text.Json;
using System.Text.RegularExpressions;
using Vantor.Audio;
using Vantor.GameData;

namespace Vantor.Tests.Content;

public sealed partial class FileChecks : ContentCheck
{
    [Fact]
    public void AllTablesAndTuningLoad() => Preload.Verify();

    [Fact]
    public void EveryIconNameHasItsPicture() =>
        Every(JsonSerializer.Deserialize<Dictionary<string, string>>(Assets.Text("names.json"))!.Keys, name => Sprites.Find(name) != null);

    [Fact]
    public void IconsInTextsHaveNames() => Every(Mentions("GameData", "*.csv", IconInText()), name => Sprites.Find(name) != null);

    [Fact]
    public void PicturesInTheTuningExist() => Every(Mentions("Tuning", "*.json", PictureValue()), Assets.Has);

    [Fact]
    public void TextsHaveOneIdAndPlaceholdersThatCanBeFilled()
    {
        Unique(TextEntryRecord.FromCSV().Select(entry => entry.ID));
        Every(TextEntryRecord.FromCSV(), entry => string.Format(entry.Text, 0, 1, 2, 3).Length > 0);
    }

    [Fact]
    public void AllProseHasItsRowAndNoRowIsLeftOver()
    {
        Every(Enum.GetValues<Prose>(), prose => prose.Text != "");
        Every(VantorGameData.GetRecordsAsArray<TextEntryRecord>("texts - prose"), row => Enum.IsDefined(typeof(Prose), row.ID));
    }

    [Fact]
    public void AudioEventsHaveFilesAndFadeOverSomeDistance()
    {
        Every(AudioEventMapping.All.Values.SelectMany(sound => sound.Clips), clip => Assets.Has($"effects/{clip}.ogg"));
        Every(AudioEventMapping.All, named => named.Value.Falloff is not { } falloff || falloff.MaxDistance > falloff.MinDistance);
    }

    [Fact]
    public void SoundsAndMusicThatTheCodeNamesExist()
    {
        ILookup<bool, string> names = typeof(VantorAudio).GetFields()
            .ToLookup(constant => constant.Name.StartsWith("Music"), constant => (string)constant.GetRawConstantValue()!);

        Every(names[true], piece => Assets.Has($"music/{piece}.ogg"));
        Every(names[false], AudioEventMapping.All.ContainsKey);
    }

    static IEnumerable<string> Mentions(string folder, string files, Regex pattern) =>
        Assets.List(folder, files).SelectMany(file => pattern.Matches(Assets.Text(file))).Select(match => match.Groups[1].Value).Distinct();

    [GeneratedRegex("<sprite name=\"+([^\"]*)\"")]
    private static partial Regex IconInText();

    [GeneratedRegex("\"\\w*(?:[Ii]con|Texture|DefaultBackground)\\w*\": *\"([^#\"][^\"]*)\"")]
    private static partial Regex PictureValue();
}
