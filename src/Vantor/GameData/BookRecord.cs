namespace Vantor.GameData;

/// <summary>The book that teaches one level of a mastery.</summary>
/// <param name="UnlockLevel">The hero's level from which the shop offers it.</param>
/// <param name="SkillPointCost">The points of its category that reading it takes.</param>
public sealed record BookRecord(
    MasteryType MasteryType, int Level, int UnlockLevel, string ShopName, string ShopDescription, int Cost, int SkillPointCost)
{
    static readonly Cached<BookRecord[]> Rows = VantorGameData.Table<BookRecord>("books - main");

    public MasteryCategory Category => GetCategoryForMasteryType(MasteryType);

    public static BookRecord[] FromCSV() => Rows.Value;

    public static BookRecord GetBookRecord(MasteryType type, int level) =>
        FromCSV().FirstOrDefault(book => book.MasteryType == type && book.Level == level)
        ?? throw new NotImplementedException($"No book record found for {type} at level {level}");

    public static MasteryCategory GetCategoryForMasteryType(MasteryType type) => type switch
    {
        MasteryType.Sword or MasteryType.Bow or MasteryType.Staff => MasteryCategory.Weapon,
        MasteryType.Fireball or MasteryType.Lightning or MasteryType.Invisibility or MasteryType.Heal => MasteryCategory.Spell,
        MasteryType.Bash or MasteryType.Lockpick or MasteryType.Toxicology => MasteryCategory.Skill,
        _ => throw new NotImplementedException($"No category defined for mastery type {type}"),
    };
}
