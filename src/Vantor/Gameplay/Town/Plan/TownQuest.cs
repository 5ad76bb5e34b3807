using Vantor.GameData;

namespace Vantor.Gameplay.Town.Plan;

/// <summary>A link of the town's chain of quests. It is offered when the one before is handed in and the hero has the trophies.</summary>
public sealed record TownQuest(string Quest, string Giver, int Trophies)
{
    static readonly Cached<TownQuest[]> Rows = VantorGameData.Table<TownQuest>("town - quests");

    public static IReadOnlyList<TownQuest> Chain => Rows.Value;

    /// <summary>Empty for the first.</summary>
    public string Previous => Chain.TakeWhile(link => link != this).LastOrDefault()?.Quest ?? "";

    /// <summary>"_Start", then "_Start2" and so on, for as long as there are such stories.</summary>
    public string[] OfferStories =>
    [
        $"{Quest}_Start",
        .. Enumerable.InfiniteSequence(2, 1).Select(page => $"{Quest}_Start{page}")
            .TakeWhile(name => Array.Exists(StoryRecord.FromCSV(), story => story.Name == name)),
    ];

    public string WaitingStory => $"{Giver}_Waiting";

    public string EndStory => $"{Quest}_End";
}
