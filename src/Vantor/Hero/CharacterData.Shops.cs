using Vantor.GameData.Tuning;
using Vantor.Hero.Pets;

namespace Vantor.Hero;

// Three shops and the pets' hunger renew on clocks, when somebody asks. Every roll is saved at once.
partial class CharacterData
{
    readonly RestockClock _equipmentShop = new(() => Shops.ShopRerollFrequencyMinutes);
    readonly RestockClock _baitShop = new(() => Shops.BaitShopRerollFrequencyMinutes);
    readonly RestockClock _petFoodShop = new(() => Shops.PetFoodShopRerollFrequencyMinutes);
    readonly RestockClock _feeding = new(() => PetsTweakable.Instance.PetFeedingFrequencyMinutes);

    static Tweakable.ShopTweakable Shops => Tweakable.Instance.Shop;

    public DateTimeOffset GetNextShopRerollTime() => _equipmentShop.NextRollTime;

    public DateTimeOffset GetNextBaitShopRerollTime() => _baitShop.NextRollTime;

    public DateTimeOffset GetNextPetFoodShopRerollTime() => _petFoodShop.NextRollTime;

    public DateTimeOffset GetNextPetFeedingTime() => _feeding.NextRollTime;

    /// <summary>What the equipment shop builds its stock from, after restocking if that is due.</summary>
    public (int PowerLevel, int Seed, int RollsCount, bool IsPredefinedAllowed) GetShopRollValues()
    {
        if (_equipmentShop.IsDue)
            RerollShopItems();
        return (LastShopItemRollPowerLevel, (int)LastShopItemRollTime, ShopRollsCount, IsPredefinedShopItemsAllowed);
    }

    /// <summary>Restocks the equipment shop, due or not. A new hero's first stock is dated back, so that the second comes soon.</summary>
    public void RerollShopItems()
    {
        bool isFirst = LastShopItemRollPowerLevel == 0;
        _equipmentShop.Roll(minutesBack: isFirst ? Shops.ShopRerollFrequencyMinutes - Shops.ShopRerollFrequencyMinutesOverrideForNewPlayer : 0);
        LastShopItemRollPowerLevel = XpLevel;
        ShopRollsCount++;
        IsPredefinedShopItemsAllowed = Trophies <= Shops.ShopPredefinedItemsTrophiesThreshold;
        PlayerState.SaveState();
    }

    public void RerollBaitShopItems(bool forced) => Reroll(_baitShop, forced);

    public void RerollPetFoodShopItems(bool isForced) => Reroll(_petFoodShop, isForced);

    /// <summary>The start of the feeding period, which seeds the pets' wishes. Begins a new period if one is due and the hero owns a pet.</summary>
    public (int LastFeedingTime, bool WasRenewed) GetPetFeedingData()
    {
        if (PlayerState.Pets.Count == 0)
            return (0, false);
        if (!_feeding.IsDueInWholeSeconds)
            return ((int)LastPetFeedingRollTime, false);

        // The pets get hungry before the save: a new period saved with the old meals served would be a period without food.
        _feeding.Roll();
        foreach (Pet pet in PlayerState.Pets)
            pet.ResetFoodRequests();
        PlayerState.SaveState();
        return ((int)LastPetFeedingRollTime, true);
    }

    public void MarkItemPurchased(int index) => _equipmentShop.MarkSold(index);

    public bool IsItemPurchased(int index) => _equipmentShop.IsSold(index);

    public void MarkBaitShopItemPurchased(int index) => _baitShop.MarkSold(index);

    public bool IsBaitShopItemPurchased(int index) => _baitShop.IsSold(index);

    public void MarkFoodShopItemPurchased(int index) => _petFoodShop.MarkSold(index);

    public bool IsFoodShopItemPurchased(int index) => _petFoodShop.IsSold(index);

    public void DebugResetShopRollsCount() => ShopRollsCount = 0;

    public void DebugRerollBaitShop() => LastBaitShopItemRollTime = 0;

    public void DebugRerollPetFoodShop() => LastPetFoodShopItemRollTime = 0;

    public void DebugRerollPetFeeding() => LastPetFeedingRollTime = 0;

    static void Reroll(RestockClock shop, bool isForced)
    {
        if (!isForced && !shop.IsDue)
            return;
        shop.Roll();
        PlayerState.SaveState();
    }
}
