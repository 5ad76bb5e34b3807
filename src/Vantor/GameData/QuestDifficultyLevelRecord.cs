namespace Vantor.GameData;

/// <summary>How hard a quest is for the hero, and what it pays. A trophy offset is the quest's trophies minus the hero's.</summary>
/// <param name="LoseTrophies">Added as it stands, so a loss is negative.</param>
/// <param name="MaxAmount">The most generated quests of this difficulty in the quest log.</param>
public sealed record QuestDifficultyLevelRecord(
    string Difficulty, string DifficultyDisplayText, float GeneratedQuestSelectionWeight, int GeneratedQuestTrophyOffset,
    int? TrophyRangeForDisplayMin, int? TrophyRangeForDisplayMax, int WinTrophies, int LoseTrophies, int? MaxAmount,
    int? MinGeneratedQuestTrophies, float QuestRewardMultiplierCoins, float QuestRewardMultiplierXP)
{
    static readonly Cached<QuestDifficultyLevelRecord[]> Rows = VantorGameData.Table<QuestDifficultyLevelRecord>("quest_difficulty_levels - main");

    public static QuestDifficultyLevelRecord[] FromCSV() => Rows.Value;

    public static QuestDifficultyLevelRecord GetDifficultyForTrophyOffset(int offset) =>
        FromCSV().FirstOrDefault(level => level.Covers(offset))
        ?? throw new ArgumentOutOfRangeException(null, $"No difficulty data found for trophy offset {offset}");

    bool Covers(int offset) => offset >= (TrophyRangeForDisplayMin ?? int.MinValue) && offset <= (TrophyRangeForDisplayMax ?? int.MaxValue);
}
