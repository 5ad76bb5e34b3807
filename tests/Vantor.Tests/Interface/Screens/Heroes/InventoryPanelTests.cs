/*
 * Tests the page with the hero's fish, baits and tokens. Stock is written straight into the
 * player's bag before the screen opens; the tests then sell or feed through the page and compare
 * cells, coins and saved stock. One test switches between this page and the pets page, as both
 * draw on the same fish.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Heroes;

namespace Vantor.Tests.Interface.Screens.Heroes;

public sealed class InventoryPanelTests : HeroScreenTest
{
    static FishRecord Minnow => FishRecord.GetAllFishes().First();

    [Fact]
    public void Fish_are_sold_one_by_one_or_all_together()
    {
        PlayerState.DebugBag.Fishes[Minnow] = 5;
        int coins = Hero.Coins;
        OpenHero();

        // Fish cells are named by the fish's id. One of five is sold here, so four remain.
        Click("Inventory tab", Minnow.Id, "Sell one");
        Assert.Equal((coins + Minnow.SellCost, "4"), (Hero.Coins, All<FishItem>()[0].Amount.Text));
        Click("Sell all");

        Assert.Empty(All<FishItem>());
        Reload();
        Assert.Equal((coins + (5 * Minnow.SellCost), 0), (Hero.Coins, PlayerState.Fishes.GetValueOrDefault(Minnow)));
        Assert.True(Hero.IsInventoryUnlocked);
    }

    [Fact]
    public void The_pages_know_what_the_other_did_with_the_fish()
    {
        Pet tiger = Pet.CreatePet(PetType.Tiger, 40)!;
        PlayerState.DebugBag.Pets.Add(tiger);
        // Fills in the tiger's wishes, so it must run before they are read below.
        PetFoodRequirementsProvider.UpdatePetFoodRequirements(PlayerState.Pets, Hero.GetPetFeedingData());
        (FishRecord fed, FishRecord sold) = (tiger.FoodRequests[0].Fish!, tiger.FoodRequests[1].Fish!);
        (PlayerState.DebugBag.Fishes[fed], PlayerState.DebugBag.Fishes[sold]) = (tiger.FoodRequests[0].Amount, tiger.FoodRequests[1].Amount);
        OpenHero();

        Click("Pets tab", $"Feed {fed.Id}", "Inventory tab");
        Assert.Equal([sold], All<FishItem>().Select(cell => cell.Fish));
        Click(sold.Id);
        Assert.Contains("Wanted", Texts);
        Click("Sell one");
        // The stock matched the second wish exactly. If that was 3, selling one leaves 2, so the
        // row can't be fed and the tab has no more news.
        Assert.False(Named<HeroTab>("Pets tab").HasNews);
        Click("Pets tab");
        Assert.DoesNotContain(All<FoodRequestItem>(), row => row.CanFeed);
    }

    [Fact]
    public void Baits_stand_by_rarity_and_missing_tokens_are_red()
    {
        // Lowest rarity first. The bait with a stock of 0 must get no cell, and the rarest must
        // come last although it is stored first.
        BaitRecord[] baits = [.. BaitRecord.FromCSV().OrderBy(bait => bait.Rarity)];
        (PlayerState.DebugBag.Baits[baits[^1]], PlayerState.DebugBag.Baits[baits[1]], PlayerState.DebugBag.Baits[baits[0]]) = (1, 0, 2);
        Hero.AddReviveTokens(1, Reason);
        OpenHero();

        Game.Strike(Key.Digit3);
        Settle();

        Assert.Equal([baits[0], baits[^1]], All<BaitItem>().Select(cell => cell.Bait));
        // Of the five pills the first alone is not red, because the hero was given a revive token
        // and no others.
        Assert.Equal([false, true, true, true, true], All<Pill>().Select(pill => pill.Label.Colour == UITweakable.Instance.PlayerCannotAffordColor));
    }
}
