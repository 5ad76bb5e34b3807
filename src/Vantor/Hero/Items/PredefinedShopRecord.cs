/*
 * Picks the fixed items of one shop stock from a cached table and turns their text columns into a
 * rarity and a definition type, the form in which ItemFactory.Loot takes a wanted kind.
 */
using Vantor.GameData;

namespace Vantor.Hero.Items;

/// <summary>An item that one of the equipment shop's first stocks is sure to hold.</summary>
/// <param name="ShopRefreshIndex">The stock, counted from 1.</param>
public sealed record PredefinedShopRecord(int ShopRefreshIndex, string ItemType, int PowerLevelOffset, string Rarity)
{
    static readonly Cached<PredefinedShopRecord[]> Rows = VantorGameData.Table<PredefinedShopRecord>("predefined shop - main");

    /// <summary>
    /// A stock without rows gives an empty array.
    /// </summary>
    public static PredefinedShopRecord[] GetPredefinedShopRecordsForRefreshIndex(int refreshIndex) =>
        Array.FindAll(Rows.Value, row => row.ShopRefreshIndex == refreshIndex);

    /// <summary>
    /// TryParse also accepts digits, so IsDefined is needed to refuse a number that belongs to no
    /// rarity.
    /// </summary>
    public Rarity GetRarity() =>
        Enum.TryParse(Rarity, ignoreCase: true, out Rarity rarity) && Enum.IsDefined(rarity)
            ? rarity
            : throw new FormatException($"Can't parse rarity {Rarity}");

    /// <summary>
    /// Case counts here, unlike in GetRarity: "sword" throws.
    /// </summary>
    public Type GetItemDefinitionType() => ItemType switch
    {
        "Sword" => typeof(SwordDefinition),
        "Bow" => typeof(BowDefinition),
        "Staff" => typeof(StaffDefinition),
        "Plate" => typeof(PlateDefinition),
        "Vest" => typeof(VestDefinition),
        "Cape" => typeof(CapeDefinition),
        "Ring" => typeof(RingDefinition),
        "Boots" => typeof(BootsDefinition),
        _ => throw new FormatException($"Unknown item type {ItemType}"),
    };
}
