/*
 * Checks what the bait, pet and book shops put on offer and what they say about it. Two tests call
 * FillSlots directly with a fixed seed; the others apply a sample hero or set his coins, open the
 * shop, and work through its cards. The hero must be ready before the shop opens, since the offers
 * depend on him. RestartInto stands for the next visit, where a shop may offer something new.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Shops;
using Vantor.Prototypes;

namespace Vantor.Tests.Interface.Screens.Shops;

public sealed class GoodsTests : ShopTest
{
    [Theory]
    [InlineData(5, "AABCC")]
    [InlineData(2, "AA")]
    public void Fixed_baits_come_first_and_the_rest_by_weight(int slots, string expected)
    {
        // A must appear twice and B once, while C has no minimum and is the only one with weight.
        // Five slots therefore give A, A, B and two drawn Cs whatever the seed, and two slots are
        // full before B has its turn.
        BaitShopRecord[] table = [new("A", Weight: 0, MinAmount: 2, 1, 1), new("B", 0, 1, 1, 1), new("C", 1, 0, 1, 1)];
        Assert.Equal(expected, string.Concat(BaitShop.FillSlots(table, slots, seed: 7).Select(row => row.Id)));
    }

    [Fact]
    public void Free_bait_is_taken_with_an_empty_purse()
    {
        SetCoins(0);
        Open(nameof(BaitShop));
        BaitShopRecord free = Game.World.Find<BaitShop>()!.Offers[0].Goods;
        // The hero may hold none of this bait yet, in which case the count starts from zero.
        int held = PlayerState.Baits.GetValueOrDefault(free.BaitRecord!);
        Game.Click(Cards[0]);
        Assert.Equal(("Get", ""), (Named<PushButton>("Buy").Text, Named<PushButton>("Buy").Price));
        Assert.Contains("3x Common Baits", Texts);

        Game.Strike(Key.Enter);
        Reload();
        Assert.Equal(held + free.BundleSize, PlayerState.Baits[free.BaitRecord!]);
    }

    [Fact]
    public void No_fish_is_offered_twice_and_the_cheapest_come_first()
    {
        Game.Tolerated = ["Not enough fishes"];
        FishRecord[] table = [.. FishRecord.GetAllFishes().Where(fish => fish.ShopWeight > 0)];
        // One slot more than there are fishes: the last one must stay empty and be logged, not
        // filled with a fish that is already on offer.
        List<FishRecord> slots = PetShop.FillSlots(table, table.Length + 1, seed: 7);
        Assert.Equal(table.ToHashSet(), slots.ToHashSet());
        Assert.Equal(table.Select(fish => fish.BuyCost).Order(), slots.Select(fish => fish.BuyCost));
        Assert.Contains(Logged, entry => entry.Text.Contains($"Only {table.Length} slots filled."));
    }

    [Fact]
    public void A_fish_is_wanted_until_the_pet_has_had_it()
    {
        new SampleHero { Pet = PetType.Tiger }.Apply();
        PetFoodRequirementsProvider.UpdatePetFoodRequirements(PlayerState.Pets, Hero.GetPetFeedingData());
        Open(nameof(PetShop));
        int index = Game.World.Find<PetShop>()!.Offers.Index().First(offer => offer.Item.Goods.TigerPreference > 0).Index;
        FoodRequest request = Hero.Pet!.FoodRequests[0];
        FishRecord fish = Game.World.Find<PetShop>()!.Offers[index].Goods;
        // All meals ask for the fish on the chosen card, and all but the first are already eaten,
        // so that one request alone decides whether the fish is wanted.
        foreach (FoodRequest meal in Hero.Pet.FoodRequests)
            (meal.Fish, meal.IsFulfilled) = (fish, meal != request);
        Game.Click(Cards[index]);
        Assert.Contains("Wanted", Details());

        request.IsFulfilled = true;
        // The meal was changed behind the open shop, so the card is clicked again before the panel
        // is read.
        Game.Click(Cards[index]);
        Game.Click(Cards[index]);
        Assert.Contains("Tiger eats this fish.", Details());
        Assert.DoesNotContain("Wanted", Details());

        IEnumerable<string> Details() => Game.Scenes.Current.Find<FishItemInfoPanel>()!.FindAll<Label>().Select(label => label.Text);
    }

    [Fact]
    public void Choosing_a_fish_starts_the_feeding_period_that_fell_due_in_the_open_shop()
    {
        new SampleHero { Pet = PetType.Tiger }.Apply();
        Open(nameof(PetShop));
        // Choosing a fish before the clock moves settles any feeding period already due, so a
        // later start can only come from the two days that pass in the open shop.
        Game.Click(Cards[0]);
        long began = Hero.LastPetFeedingRollTime;

        Game.Now += TimeSpan.FromDays(2);
        Game.Click(Cards[1]);

        Assert.True(Hero.LastPetFeedingRollTime > began);
    }

    [Fact]
    public void A_book_shop_that_was_bought_empty_says_whether_there_will_be_more()
    {
        new SampleHero { Level = 12, Coins = 50_000 }.Apply();
        Open(nameof(BookShop));
        // The cards are read again in each round, as a purchase removes one. The loop ends because
        // a bought book's sequel doesn't take its place during the same visit.
        while (Cards is [var first, ..])
            Buy(first);
        Assert.Contains(Prose.BookShopSoldOut.Text, Texts);

        Array.ForEach(BookRecord.FromCSV(), Hero.AddBook);
        // The restart begins from the saved state, so the added books have to be saved first.
        PlayerState.SaveState();
        RestartInto(nameof(BookShop));
        Assert.Contains(Prose.BookShopAllFound.Text, Texts);
    }

    [Fact]
    public void An_empty_book_shop_names_the_level_that_fills_it()
    {
        // At level 1 there is nothing to sell yet, so the shop must point to the next level
        // instead of claiming to be sold out.
        new SampleHero { Level = 1 }.Apply();
        Open(nameof(BookShop));

        Assert.Empty(Goods);
        Assert.Contains(Texts, text => text.EndsWith("level 2.", StringComparison.Ordinal));
    }

    [Fact]
    public void A_bought_book_is_discovered_not_learned_and_its_sequel_waits_for_the_next_visit()
    {
        new SampleHero { Level = 12, Coins = 5000 }.Apply();
        Open(nameof(BookShop));
        string[] goods = Goods;
        Buy(Cards[0]);
        Assert.Equal(goods[1..], Goods);
        Assert.DoesNotContain("Refresh", Texts);

        RestartInto(nameof(BookShop));
        // Buying raises what is discovered to 2, while the learned level stays at 1. The third
        // book is on offer nonetheless, so the shop goes by discovery.
        Assert.Equal((2, 1), (Hero.SwordMasteryDiscovered, Hero.SwordMastery));
        Assert.Equal(BookRecord.GetBookRecord(MasteryType.Sword, 3), Game.World.Find<BookShop>()!.Offers[0].Goods);
    }
}
