using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Hero.Quests;
using Vantor.Hero.Trades;

namespace Vantor.Tests.Hero;

public sealed class RestockTests : HeroTest
{
    /// <param name="Open">Does what opening the screen does, and returns the seed of the stock.</param>
    sealed record Shop(Func<long> Open, Action Refresh, Action<int> Sell, Func<int, bool> IsSold, Func<DateTimeOffset> NextRoll);

    static readonly Dictionary<string, Shop> Shops = new()
    {
        ["equipment"] = new(() => Hero.GetShopRollValues().Seed, () => Hero.RerollShopItems(),
            slot => Hero.MarkItemPurchased(slot), slot => Hero.IsItemPurchased(slot), () => Hero.GetNextShopRerollTime()),
        ["bait"] = new(OpenBaitShop, () => Hero.RerollBaitShopItems(forced: true),
            slot => Hero.MarkBaitShopItemPurchased(slot), slot => Hero.IsBaitShopItemPurchased(slot), () => Hero.GetNextBaitShopRerollTime()),
        ["food"] = new(OpenFoodShop, () => Hero.RerollPetFoodShopItems(isForced: true),
            slot => Hero.MarkFoodShopItemPurchased(slot), slot => Hero.IsFoodShopItemPurchased(slot), () => Hero.GetNextPetFoodShopRerollTime()),
    };

    public static TheoryData<string> ShopNames => [.. Shops.Keys];

    [Theory, MemberData(nameof(ShopNames))]
    public void A_stock_and_its_sold_slots_last_until_the_timer_has_passed(string name)
    {
        Shop shop = Shops[name];
        long seed = shop.Open();
        Game.Now = shop.NextRoll();
        Reload();
        shop.Sell(3);
        shop.Sell(3);
        Assert.Equal(seed, shop.Open());
        Assert.Equal([3], Enumerable.Range(0, 32).Where(shop.IsSold));

        Game.Now = Game.Now.AddSeconds(1);

        Assert.NotEqual(seed, shop.Open());
        Assert.False(shop.IsSold(3));
    }

    [Theory, MemberData(nameof(ShopNames))]
    public void Refreshes_within_one_second_all_bring_other_goods(string name)
    {
        HashSet<long> seeds = [];
        for (int refresh = 0; refresh < 5; refresh++)
        {
            Shops[name].Refresh();
            seeds.Add(Shops[name].Open());
        }

        Assert.Equal(5, seeds.Count);
    }

    [Fact]
    public void The_first_quest_pays_for_something_new_at_the_smithy()
    {
        Hero.AddQuestToLog(SpecialQuest, allowDifficulties: true);
        Hero.EnterDungeon(SpecialQuest);
        Hero.FinishDungeon(QuestResult.Succeeded, Reason);   // without a coin from the way
        Hero.FinishQuest(SpecialQuest);

        for (int visit = 0; visit < 500; visit++)
        {
            Hero.DebugResetShopRollsCount();
            Wait(minutes: 45);   // the next stock is a first one again, from another seed
            Assert.Contains(EquipmentStock.Build(Hero, Tweakable.Instance.Shop.RarityCostFactor), offer =>
                offer.Price <= Hero.Coins && Hero.CanEquip(offer.Goods) && Hero.GetEquippedInSlotOf(offer.Goods) is null);
        }
    }

    [Theory, MemberData(nameof(ShopNames))]
    public void After_the_clock_was_set_back_a_shop_restocks_once(string name)
    {
        Shop shop = Shops[name];
        shop.Open();
        shop.Refresh();
        shop.Sell(1);
        long seed = shop.Open();
        Game.Now = Game.Now.AddSeconds(-30);
        Assert.Equal((seed, true), (shop.Open(), shop.IsSold(1)));

        Game.Now = Game.Now.AddDays(-3);

        Assert.Equal((Game.Now.ToUnixTimeSeconds(), false), (shop.Open(), shop.IsSold(1)));
        Assert.Equal(Game.Now.ToUnixTimeSeconds(), shop.Open());
    }

    [Fact]
    public void The_first_stock_is_short_lived_and_scripted_ones_end_with_the_trophies()
    {
        Tweakable.ShopTweakable tuning = Tweakable.Instance.Shop;
        Hero.AddTrophies(tuning.ShopPredefinedItemsTrophiesThreshold, Reason);
        var first = Hero.GetShopRollValues();
        Assert.Equal((1, 1, true), (first.PowerLevel, first.RollsCount, first.IsPredefinedAllowed));
        Assert.Equal(tuning.ShopRerollFrequencyMinutesOverrideForNewPlayer, (Hero.GetNextShopRerollTime() - Game.Now).TotalMinutes, 0.1);

        Hero.AddTrophies(1, Reason);
        Hero.AddLevels(2);
        Assert.Equal(first, Hero.GetShopRollValues());
        Hero.RerollShopItems();

        Assert.Equal((3, (int)Game.Now.ToUnixTimeSeconds(), 2, false), Hero.GetShopRollValues());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(-100_000, true)]
    public void A_new_feeding_period_is_saved_with_hungry_pets(int secondsAfterItsEnd, bool isRenewed)
    {
        Assert.Equal((0, false), Hero.GetPetFeedingData());
        PlayerState.DebugBag.Pets.Add(Pet.CreatePet(PetType.Tiger, 1)!);
        Hero.GetPetFeedingData();
        PlayerState.Pets[0].FoodRequests[2].IsFulfilled = true;
        PlayerState.SaveState();

        Game.Now = Hero.GetNextPetFeedingTime().AddSeconds(secondsAfterItsEnd);
        (int seed, bool wasRenewed) = Hero.GetPetFeedingData();
        Reload();

        Assert.Equal((isRenewed, !isRenewed), (wasRenewed, PlayerState.Pets[0].FoodRequests[2].IsFulfilled));
        Assert.Equal((seed, false), Hero.GetPetFeedingData());
    }

    static long OpenBaitShop()
    {
        Hero.RerollBaitShopItems(forced: false);
        return Hero.LastBaitShopItemRollTime;
    }

    static long OpenFoodShop()
    {
        Hero.RerollPetFoodShopItems(isForced: false);
        return Hero.LastPetFoodShopItemRollTime;
    }
}
