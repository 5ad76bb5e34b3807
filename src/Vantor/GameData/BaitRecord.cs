namespace Vantor.GameData;

/// <summary>A bait, which adds its bonus to the roll of a cast. There is one of each rarity.</summary>
public sealed record BaitRecord(string Id, Rarity Rarity, int SkillBonus, string SpriteName)
{
    static readonly Cached<BaitRecord[]> Rows = VantorGameData.Table<BaitRecord>("fishing - baits");

    public string? Sprite => Sprites.Illustration(SpriteName);

    public static BaitRecord[] FromCSV() => Rows.Value;

    public static BaitRecord? Get(string id) => FromCSV().SingleOrDefault(bait => bait.Id == id);

    public static BaitRecord Get(Rarity rarity) => FromCSV().Single(bait => bait.Rarity == rarity);
}
