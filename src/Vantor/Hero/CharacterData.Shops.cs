using Vantor.GameData.Tuning;
using Vantor.Hero.Pets;

namespace Vantor.Hero;

// Three shops and the pets' hunger renew on timers, when somebody asks. The time of a roll is also the seed of its stock, and the sold marks
// point into that stock: so time and marks only ever change together, and every roll is saved at once.
partial class CharacterData
{
    static Tweakable.ShopTweakable Shops => Tweakable.Instance.Shop;

    public DateTimeOffset GetNextShopRerollTime() => After(LastShopItemRollTime, Shops.ShopRerollFrequencyMinutes);

    public DateTimeOffset GetNextBaitShopRerollTime() => After(LastBaitShopItemRollTime, Shops.BaitShopRerollFrequencyMinutes);

    public DateTimeOffset GetNextPetFoodShopRerollTime() => After(LastPetFoodShopItemRollTime, Shops.PetFoodShopRerollFrequencyMinutes);

    public DateTimeOffset GetNextPetFeedingTime() => After(LastPetFeedingRollTime, PetsTweakable.Instance.PetFeedingFrequencyMinutes);

    /// <summary>What the equipment shop builds its stock from, after restocking if that is due.</summary>
    public (int PowerLevel, int Seed, int RollsCount, bool IsPredefinedAllowed) GetShopRollValues()
    {
        if (IsDue(LastShopItemRollTime, Shops.ShopRerollFrequencyMinutes))
            RerollShopItems();
        return (LastShopItemRollPowerLevel, (int)LastShopItemRollTime, ShopRollsCount, IsPredefinedShopItemsAllowed);
    }

    /// <summary>Restocks the equipment shop, due or not. A new hero's first stock is dated back, so that the second comes soon.</summary>
    public void RerollShopItems()
    {
        int minutesBack = LastShopItemRollPowerLevel == 0
            ? Shops.ShopRerollFrequencyMinutes - Shops.ShopRerollFrequencyMinutesOverrideForNewPlayer
            : 0;
        LastShopItemRollTime = RollTimeAfter(LastShopItemRollTime) - minutesBack * 60L;
        ItemsPurchasedFromShopSinceLastRoll = 0;
        LastShopItemRollPowerLevel = XpLevel;
        ShopRollsCount++;
        IsPredefinedShopItemsAllowed = Trophies <= Shops.ShopPredefinedItemsTrophiesThreshold;
        PlayerState.SaveState();
    }

    public void RerollBaitShopItems(bool forced)
    {
        if (!forced && !IsDue(LastBaitShopItemRollTime, Shops.BaitShopRerollFrequencyMinutes))
            return;
        (LastBaitShopItemRollTime, ItemsPurchasedFromBaitShopSinceLastRoll) = (RollTimeAfter(LastBaitShopItemRollTime), 0);
        PlayerState.SaveState();
    }

    public void RerollPetFoodShopItems(bool isForced)
    {
        if (!isForced && !IsDue(LastPetFoodShopItemRollTime, Shops.PetFoodShopRerollFrequencyMinutes))
            return;
        (LastPetFoodShopItemRollTime, ItemsPurchasedFromPetFoodShopSinceLastRoll) = (RollTimeAfter(LastPetFoodShopItemRollTime), 0);
        PlayerState.SaveState();
    }

    /// <summary>The start of the feeding period, which seeds the pets' wishes. Begins a new period if one is due and the hero owns a pet.</summary>
    public (int LastFeedingTime, bool WasRenewed) GetPetFeedingData()
    {
        if (PlayerState.Pets.Count == 0)
            return (0, false);
        if (Now.ToUnixTimeSeconds() <= GetNextPetFeedingTime().ToUnixTimeSeconds() && !LiesInFuture(LastPetFeedingRollTime))
            return ((int)LastPetFeedingRollTime, false);

        // The pets get hungry before the save: a new period saved with the old meals served would be a period without food.
        LastPetFeedingRollTime = RollTimeAfter(LastPetFeedingRollTime);
        foreach (Pet pet in PlayerState.Pets)
            pet.ResetFoodRequests();
        PlayerState.SaveState();
        return ((int)LastPetFeedingRollTime, true);
    }

    public void MarkItemPurchased(int index) => ItemsPurchasedFromShopSinceLastRoll |= 1 << index;

    public bool IsItemPurchased(int index) => HasBit(ItemsPurchasedFromShopSinceLastRoll, index);

    public void MarkBaitShopItemPurchased(int index) => ItemsPurchasedFromBaitShopSinceLastRoll |= 1 << index;

    public bool IsBaitShopItemPurchased(int index) => HasBit(ItemsPurchasedFromBaitShopSinceLastRoll, index);

    public void MarkFoodShopItemPurchased(int index) => ItemsPurchasedFromPetFoodShopSinceLastRoll |= 1 << index;

    public bool IsFoodShopItemPurchased(int index) => HasBit(ItemsPurchasedFromPetFoodShopSinceLastRoll, index);

    public void DebugResetShopRollsCount() => ShopRollsCount = 0;

    public void DebugRerollBaitShop() => LastBaitShopItemRollTime = 0;

    public void DebugRerollPetFoodShop() => LastPetFoodShopItemRollTime = 0;

    public void DebugRerollPetFeeding() => LastPetFeedingRollTime = 0;

    static DateTimeOffset After(long rollTime, int minutes) => DateTimeOffset.FromUnixTimeSeconds(rollTime).AddMinutes(minutes);

    static bool IsDue(long rollTime, int minutes) => LiesInFuture(rollTime) || Now > After(rollTime, minutes);

    /// <summary>Now, but never the former time again: two rolls in one second would bring the same stock.</summary>
    static long RollTimeAfter(long former) => LiesInFuture(former) ? Now.ToUnixTimeSeconds() : Math.Max(Now.ToUnixTimeSeconds(), former + 1);
}
