/*
 * Stocks the shared shop screen with bait from a seeded roll. OpenAsync keeps the stock that will
 * do the buying, then hands over to Serve, which calls the overrides as cards are laid out, chosen
 * and sold. The slots are not stored here: GetOffers works them out anew from the time of the last
 * roll and leaves out those the hero has bought.
 */
using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Trades;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Shops;

/// <summary>The fisherman sells bundles of bait: some in every roll, the rest by chance.</summary>
public sealed partial class BaitShop : ShopScreen<BaitShopRecord, BaitItem>
{
    BaitStock _baits = null!;

    protected override bool ChoosesOnPress => true;

    /// <summary>What lies in each slot of a roll, sold or not.</summary>
    public static List<BaitShopRecord> FillSlots(IReadOnlyList<BaitShopRecord> table, int slots, int seed)
    {
        // Guaranteed rows come first, in table order, cut off at the slot count. With 5 slots and
        // minimums of 2, 1 and 0, three slots are fixed and two are drawn by weight, where a row
        // may come up again.
        List<BaitShopRecord> filled = [.. table.SelectMany(row => Enumerable.Repeat(row, row.MinAmount)).Take(slots)];
        var random = new Random(seed);
        while (filled.Count < slots)
            filled.Add(table[table.Select(row => row.Weight).PickWeightedRandomIndex(random)]);
        return filled;
    }

    /// <param name="baits">Gets what is bought.</param>
    public Task OpenAsync(CharacterData characterData, BaitStock baits, CancellationToken token)
    {
        _baits = baits;
        return Serve(characterData, Restocking.OfBaits(characterData), token);
    }

    protected override IEnumerable<Offer<BaitShopRecord>> GetOffers()
    {
        // Must precede the reading of the roll time below, which is the seed.
        Hero.RerollBaitShopItems(forced: false);
        // Slots are numbered before the sold ones are dropped, so each number still matches the
        // hero's record of purchases.
        return FillSlots(BaitShopRecord.FromCSV(), Tweakable.Instance.Shop.BaitShopSlots, (int)Hero.LastBaitShopItemRollTime)
            .Select((row, slot) => new Offer<BaitShopRecord>(slot, row, row.Cost))
            .Where(offer => !Hero.IsBaitShopItemPurchased(offer.Slot));
    }

    protected override BaitItem CreateCell(float size) => new(size);

    protected override void ShowOffer(BaitItem cell, Offer<BaitShopRecord> offer) => cell.ConfigureForShop(offer.Goods, Hero.Coins);

    protected override void ShowDetails(BaitShopRecord goods) => _baitDetails.Configure(goods);

    protected override void Sell(Offer<BaitShopRecord> offer) => _baits.Buy(offer);
}
