namespace Vantor.GameData;

/// <summary>One level of the hero. Its rewards are paid on leaving it.</summary>
/// <param name="XpForLevel">The experience that leads from this level to the next.</param>
public sealed record XpLevelRecord(
    int XpLevel, int XpForLevel, int Mana, int Health, int? WeaponMastery, int? SpellMastery, int? SkillPoints,
    int? ReviveTokens, int? QuestSpeedupTokens, int? ShopRefreshTokens, int? DungeonEscapeTokens, int? SkillRerollTokens)
{
    static readonly Cached<XpLevelRecord[]> Rows = VantorGameData.Table<XpLevelRecord>("xp_levels - main");

    /// <summary>Where heroes, pets and items stop.</summary>
    public static int LastLevel => FromCSV()[^1].XpLevel;

    public static XpLevelRecord[] FromCSV() => Rows.Value;

    public static XpLevelRecord GetLevel(int level) => FromCSV().Single(row => row.XpLevel == level);
}
