namespace Vantor.GameData;

/// <summary>An offer of the bait shop.</summary>
/// <param name="Id">The bait that it sells.</param>
/// <param name="MinAmount">How many slots it fills before the rest are drawn by weight.</param>
public sealed record BaitShopRecord(string Id, float Weight, int MinAmount, int Cost, int BundleSize)
{
    static readonly Cached<BaitShopRecord[]> Rows = VantorGameData.Table<BaitShopRecord>("fishing - shop");

    public BaitRecord? BaitRecord => BaitRecord.Get(Id);

    public static BaitShopRecord[] FromCSV() => Rows.Value;
}
