/*
 * Follows names from tables, tuning and code to the pictures, sounds and texts they stand for.
 * Names inside text files are collected by Mentions with one of the two patterns below; the others
 * come from parsed tables, enums or reflection. A pattern that stops matching doesn't pass
 * silently, because Every fails without rows.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Vantor.Audio;
using Vantor.GameData;
using Vantor.Hero.Saving;

namespace Vantor.Tests.Content;

public sealed partial class FileChecks : ContentCheck
{
    [Fact]
    public void All_tables_and_tuning_load() => RuleContent.Verify();

    [Fact]
    public void Every_icon_name_has_its_picture() =>
        Every(JsonSerializer.Deserialize<Dictionary<string, string>>(Assets.Text("names.json"))!.Keys, name => Sprites.Find(name) != null);

    [Fact]
    public void Icons_in_texts_have_names() => Every(Mentions("GameData", "*.csv", IconInText()), name => Sprites.Find(name) != null);

    [Fact]
    public void Pictures_in_the_tuning_exist() => Every(Mentions("Tuning", "*.json", PictureValue()), Assets.Has);

    [Fact]
    public void Texts_have_one_id_and_placeholders_that_can_be_filled()
    {
        Unique(TextEntryRecord.FromCSV().Select(entry => entry.ID));
        // Four arguments fill the placeholders {0} to {3}. A {4} or a stray brace makes
        // string.Format throw, which fails the test without the list of broken rows.
        Every(TextEntryRecord.FromCSV(), entry => string.Format(entry.Text, 0, 1, 2, 3).Length > 0);
    }

    [Fact]
    public void All_prose_has_its_row_and_no_row_is_left_over()
    {
        Every(Enum.GetValues<Prose>(), prose => prose.Text != "");
        // The reverse of the rule above: a row whose ID is no member of Prose is left over.
        Every(VantorGameData.GetRecordsAsArray<TextEntryRecord>("texts - prose"), row => Enum.IsDefined(typeof(Prose), row.ID));
    }

    [Fact]
    public void Audio_events_have_files_and_fade_over_some_distance()
    {
        Every(AudioEventMapping.All, named => named.Value.Clips.Length > 0 && named.Value.Clips.All(clip => Assets.Has($"effects/{clip}.ogg")));
        Every(AudioEventMapping.All, named => named.Value.Falloff is not { } falloff || falloff.MaxDistance > falloff.MinDistance);
    }

    [Fact]
    public void Sounds_and_music_that_the_code_names_exist()
    {
        // Reflection reads the public constants, so a new one is checked without a change here.
        // The name's prefix alone decides whether its value is looked up as music or as an audio
        // event; GetRawConstantValue throws for a field that is no constant.
        ILookup<bool, string> names = typeof(VantorAudio).GetFields()
            .ToLookup(constant => constant.Name.StartsWith("Music"), constant => (string)constant.GetRawConstantValue()!);

        // A piece may be one file or a numbered series, of which only the first is looked for.
        Every(names[true], piece => Assets.Has($"music/{piece}.ogg") || Assets.Has($"music/{piece}_1.ogg"));
        Every(names[false], AudioEventMapping.All.ContainsKey);
    }

    static IEnumerable<string> Mentions(string folder, string files, Regex pattern) =>
        Assets.List(folder, files).SelectMany(file => pattern.Matches(Assets.Text(file))).Select(match => match.Groups[1].Value).Distinct();

    /// <summary>
    /// One or more quotes may open the name, because CSV doubles quotes inside a field: both
    /// name="coin" and name=""coin"" yield coin.
    /// </summary>
    [GeneratedRegex("<sprite name=\"+([^\"]*)\"")]
    private static partial Regex IconInText();

    /// <summary>
    /// The key must contain one of the listed words. "ShopIcon": "ui/shop.png" yields ui/shop.png,
    /// while empty values and those that begin with # are skipped.
    /// </summary>
    [GeneratedRegex("\"\\w*(?:[Ii]con|Texture|DefaultBackground)\\w*\": *\"([^#\"][^\"]*)\"")]
    private static partial Regex PictureValue();
}
