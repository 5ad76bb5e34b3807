using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;

namespace Vantor.Hero.Trades;

/// <summary>The goods of the equipment shop. They follow from the hero's roll, so the order of the draws must never change.</summary>
public static class EquipmentStock
{
    /// <summary>The unsold slots, newest first. Rolls anew if that is due.</summary>
    public static List<Offer<Item>> Build(CharacterData hero, IReadOnlyList<RarityCostMultiplier> rarityCosts)
    {
        Tweakable.ShopTweakable tuning = Tweakable.Instance.Shop;
        (int baseLevel, int seed, int roll, bool isPredefinedAllowed) = hero.GetShopRollValues();
        ItemFactory factory = ItemFactory.FromCSV();
        factory.SetRandomSeed(seed);
        List<Offer<Item>> offers = [];
        int slot = 0;

        PredefinedShopRecord[] predefined = isPredefinedAllowed ? PredefinedShopRecord.GetPredefinedShopRecordsForRefreshIndex(roll) : [];
        foreach (PredefinedShopRecord row in predefined.Take(tuning.ShopItemCount))
            Fill(factory.LootWithPowerLevelAndRarity(baseLevel + row.PowerLevelOffset, row.GetRarity(), row.GetItemDefinitionType()));

        for (int level = baseLevel; level <= hero.LootItemTargetLevel; level++)
        {
            // A predefined item that was bought makes room for one more random item.
            int count = level == baseLevel ? tuning.ShopItemCount - offers.Count : tuning.AdditionalItemCountOnLevelUp;
            for (int i = 0; i < count; i++)
                Fill(factory.Loot(level, tuning.RarityOdds));
        }

        offers.Reverse();
        return offers;

        // A sold item is drawn all the same, or those after it would change.
        void Fill(Item item)
        {
            if (!hero.IsItemPurchased(slot))
                offers.Add(new(slot, item, GetItemCost(item, rarityCosts)));
            slot++;
        }
    }

    public static int GetItemCost(Item item, IEnumerable<RarityCostMultiplier> rarityCosts) => (int)rarityCosts
        .Where(factor => factor.Rarity == item.Rarity)
        .Aggregate((float)item.Definition.Cost, (cost, factor) => cost * factor.CostMultiplier);
}
