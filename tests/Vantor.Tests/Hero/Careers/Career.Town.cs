using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;
using Vantor.Hero.Quests;

namespace Vantor.Tests.Hero.Careers;

// What the screens of the town would do.
partial class Career
{
    void BuyAndLearnBooks()
    {
        foreach (BookRecord book in Hero.GetAvailableBooks().Where(book => Hero.GetMasteryPoints(book.Category) >= book.SkillPointCost))
        {
            if (TryBuy(book.Cost, "BookPurchased"))
                Hero.AddBook(book);
        }
        while (Hero.GetClaimableBooks().FirstOrDefault() is { } book)
        {
            Hero.AddMasteryPoints(book.Category, -book.SkillPointCost, $"{book.MasteryType}:{book.Level}");
            Hero.AddMasteryLevel(book.MasteryType, 1);
        }
    }

    void BuyItems()
    {
        Tweakable.ShopTweakable shop = Tweakable.Instance.Shop;
        (int level, int seed, _, _) = Hero.GetShopRollValues();
        ItemFactory factory = ItemFactory.FromCSV();
        factory.SetRandomSeed(seed);
        for (int slot = 0; slot < shop.ShopItemCount; slot++)
        {
            Item item = factory.Loot(level, shop.RarityOdds);
            float price = item.Definition.Cost * shop.RarityCostFactor.Single(factor => factor.Rarity == item.Rarity).CostMultiplier;
            if (Hero.IsItemPurchased(slot) || !IsBetter(item) || !TryBuy((int)price, "ItemPurchased"))
                continue;
            Hero.MarkItemPurchased(slot);
            PlayerState.DebugBag.Items.Add(item);
            Hero.Equip(item, equippedByPlayer: true);
        }
    }

    static void WearTheBestAndScrapTheRest()
    {
        foreach (Item item in PlayerState.Items.Where(IsBetter))
            Hero.Equip(item, equippedByPlayer: true);
        foreach (Item item in PlayerState.Items.Except(Hero.GetEquippedItems()).ToArray())
        {
            PlayerState.DebugBag.Items.Remove(item);
            Hero.AddCoins(item.Definition.ScrapReward, "ItemScrapped");
        }
    }

    static void FeedPets()
    {
        Hero.GetPetFeedingData();
        foreach (Pet pet in PlayerState.Pets.Where(pet => !pet.FoodRequests[0].IsFulfilled))
        {
            pet.FoodRequests[0].IsFulfilled = true;
            pet.GainXp(PetFeedingSlotRecord.FromCSV()[0].FeedingValue * FishRecord.GetPetPreferences(pet.Type).Fishes[0].Xp);
        }
        if (PlayerState.Pets.Where(Hero.CanEquipPet).MaxBy(pet => pet.PowerLevel) is { } best)
            Hero.EquipPet(best, equippedByPlayer: true);
    }

    static bool IsBetter(Item item) =>
        Hero.CanEquip(item) && item.Definition.PowerLevel > (Hero.GetEquippedInSlotOf(item)?.Definition.PowerLevel ?? 0);

    bool TryBuy(int price, string reason)
    {
        if (price > Hero.Coins)
            return false;
        _coinsSpent -= Hero.AddCoins(-price, reason);
        Hero.TrackProgress(ProgressEvent.Buy, success: true);
        return true;
    }
}
