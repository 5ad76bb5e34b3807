namespace Vantor.GameData;

/// <summary>A scripted dialog: somebody who speaks, a choice, or a gate or chest that asks for a skill check.</summary>
/// <param name="BubbleText">What the speech bubble says before the dialog opens.</param>
public sealed record StoryRecord(
    string Name, StoryType Type, string Title, string Description, string IllustrationSpriteName, string ForegroundPrefabName,
    string BannerColor, string PositiveText, string NegativeText, string BubbleText, int? RequiredAmount, string RequiredItem,
    int? LockpickDifficulty, int? ForceDoorDifficulty, int? ToxicologyDifficulty, string SecondaryBannerText, bool? IsOneTimeStory)
{
    static readonly Cached<StoryRecord[]> Rows = VantorGameData.Table<StoryRecord>("stories - main");

    public static StoryRecord[] FromCSV() => Rows.Value;

    public static StoryRecord FromCSV(string name) =>
        FromCSV().SingleOrDefault(story => story.Name == name) ?? throw new KeyNotFoundException($"Unable to load Story {name}");
}
