/*
 * Stocks the shared shop screen with different fish, sold in bundles. OpenAsync keeps the pets,
 * for the details, and the stock, for the buying, before Serve starts calling the overrides.
 * GetOffers rebuilds the same slots from the time of the last roll, as long as table and slot
 * count stay the same, and then hides the purchased ones.
 */
using CorvaneCore.Logging;
using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Hero.Trades;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Shops;

/// <summary>The keeper of beasts sells bundles of fish, and tells which pet eats them.</summary>
public sealed partial class PetShop : ShopScreen<FishRecord, FishItem>
{
    static readonly ILogger Logger = LogManager.GetLogger<PetShop>();

    IReadOnlyList<Pet> _pets = [];
    FishStock _fishes = null!;

    /// <summary>What lies in each slot of a roll, sold or not: no fish twice, the cheapest first.</summary>
    public static List<FishRecord> FillSlots(IEnumerable<FishRecord> table, int slots, int seed)
    {
        List<FishRecord> pool = [.. table], drawn = [];
        var random = new Random(seed);
        while (drawn.Count < slots && pool.Count > 0)
        {
            // A drawn fish leaves the pool, so the weights of the rest are gathered anew for each
            // draw and the index fits the pool as it is now.
            int index = pool.Select(fish => fish.ShopWeight).PickWeightedRandomIndex(random);
            drawn.Add(pool[index]);
            pool.RemoveAt(index);
        }

        // A table of 3 fish for 4 slots ends the loop with an empty pool: the shop opens with 3
        // slots and the shortage is logged.
        if (drawn.Count < slots)
            Logger.LogError($"Not enough fishes to fill shop with {slots} slots. Only {drawn.Count} slots filled.");
        // Sorts by the cost of a single fish, while the offer's price is for the bundle: 10 fish
        // at 5 cost 50 and stand before 4 fish at 8, which cost 32.
        return [.. drawn.OrderBy(fish => fish.BuyCost)];
    }

    /// <param name="fishes">Gets what is bought.</param>
    public Task OpenAsync(CharacterData characterData, IReadOnlyList<Pet> pets, FishStock fishes, CancellationToken token)
    {
        (_pets, _fishes) = (pets, fishes);
        return Serve(characterData, Restocking.OfPetFood(characterData), token);
    }

    protected override IEnumerable<Offer<FishRecord>> GetOffers()
    {
        Hero.RerollPetFoodShopItems(isForced: false);
        // Numbers follow the sorted order and are given before purchased slots are dropped, so
        // changing the sort would shift which fish counts as sold.
        return FillSlots(FishRecord.GetAllFishes(), Tweakable.Instance.Shop.PetFoodShopSlots, (int)Hero.LastPetFoodShopItemRollTime)
            .Select((fish, slot) => new Offer<FishRecord>(slot, fish, fish.BuyCost * fish.BundleSize))
            .Where(offer => !Hero.IsFoodShopItemPurchased(offer.Slot));
    }

    protected override FishItem CreateCell(float size) => new(size);

    protected override void ShowOffer(FishItem cell, Offer<FishRecord> offer) =>
        cell.ConfigureForShop(offer.Goods, offer.Goods.BundleSize, Hero.Coins);

    protected override void ShowDetails(FishRecord goods)
    {
        // The requirements are brought up to date with the hero's feeding data before an eater is
        // looked for.
        PetFoodRequirementsProvider.UpdatePetFoodRequirements(_pets, Hero.GetPetFeedingData());
        (PetVisualRecord? eater, bool isRequired) = PetFoodRequirementsProvider.FindEater(goods, _pets);
        _fishItemInfoPanel.ConfigureForBuy(goods, goods.BundleSize, eater, isRequired);
    }

    protected override void Sell(Offer<FishRecord> offer) => _fishes.Buy(offer);
}
