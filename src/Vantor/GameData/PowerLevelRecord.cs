namespace Vantor.GameData;

/// <summary>How hard and how rich a dungeon is at one count of trophies.</summary>
/// <param name="QuestDifficulty">The budget that a level spends on its enemies.</param>
public sealed record PowerLevelRecord(
    int PowerLevel, int Trophies, int QuestDifficulty, int GoldReward, int HealthPotionMin, int HealthPotionMax, int ManaDifficultyEffect,
    int XpReward, int SkillCheckMin, int SkillCheckMax, int DamageBuffDifficultyEffect, int AttackSpeedBuffDifficultyEffect)
{
    static readonly Cached<Dictionary<int, PowerLevelRecord>> ByTrophies =
        new(() => VantorGameData.GetRecordsAsDictionary("power_levels - main", (PowerLevelRecord row) => row.Trophies));

    /// <summary>Where the table ends: no hero and no quest may have more.</summary>
    public static int MaxTrophies => FromCSV().Keys.Max();

    public int ManaPotionMin => 2;
    public int ManaPotionMax => 3;

    public static IReadOnlyDictionary<int, PowerLevelRecord> FromCSV() => ByTrophies.Value;

    public static PowerLevelRecord GetPowerLevelForTrophies(int trophyCount) => FromCSV()[trophyCount];
}
