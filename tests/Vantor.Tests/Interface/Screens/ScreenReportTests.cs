/*
 * Trades in the shops and in the hero popup, and checks that each trade reaches the analytics
 * exactly once with the right amounts. The constructor sets up a rich hero and then starts
 * recording, so a test sees only what came after. A test opens a shop or a page of the hero popup,
 * clicks, and lets AssertReported search the recorded events.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Shops;
using Vantor.Prototypes;
using Vantor.Tests.App;
using Vantor.Tests.Interface.Screens.Shops;

namespace Vantor.Tests.Interface.Screens;

/// <summary>What the trades on the screens tell the analytics.</summary>
public sealed class ScreenReportTests : ShopTest
{
    readonly Reports _reports;

    public ScreenReportTests()
    {
        (SampleHero.Veteran with { Coins = 100_000 }).Apply();
        // Recording must start after the hero is applied, or the coins and goods given to him
        // could be counted as trades.
        _reports = Reports.FromNowOn();
    }

    [Theory]
    [InlineData(nameof(Shop), "ItemPurchased", "ItemPurchase")]
    [InlineData(nameof(BookShop), "BookPurchased", "BookPurchase")]
    [InlineData(nameof(BaitShop), "BaitShop", "BaitAmountChanged")]
    [InlineData(nameof(PetShop), "PetShop", "FishAmountChanged")]
    public void A_purchase_is_reported_once_with_its_price(string shop, string reason, string report)
    {
        Open(shop);
        int coins = Hero.Coins;

        Buy(Cards[1]);

        // The difference is negative, since the coins were noted before the purchase.
        AssertReported("GoldAmountChanged", $"goldDelta={Hero.Coins - coins}", $"reason={reason}");
        AssertReported(report);
    }

    [Fact]
    public void A_meal_is_reported_with_the_pet_and_the_fish()
    {
        OpenHeroAt(page: 1);
        FoodRequest meal = Hero.Pet!.FoodRequests[0];

        Game.Click(Game.Scenes.Current.Find<FoodRequestItem>()!);

        AssertReported("PetInteraction", "action=Fed", "petName=Tiger", "slot=0", $"fishAmount={meal.Amount}");
        AssertReported("FishAmountChanged", $"fishDelta={-meal.Amount}", "reason=Feeding");
    }

    [Fact]
    public void Selling_all_is_one_report_of_coins_and_one_of_fish()
    {
        OpenHeroAt(page: 2);
        FishRecord fish = FishRecord.GetAllFishes()[0];

        Game.Click(fish.Id);
        Settle();
        Game.Click("Sell all");

        // The hero holds six of this fish, so coins and fish are each reported as one sum and not
        // as six single sales.
        AssertReported("GoldAmountChanged", $"goldDelta={6 * fish.SellCost}", "reason=SellFishAll");
        AssertReported("FishAmountChanged", "fishDelta=-6", "reason=SellAll");
    }

    void OpenHeroAt(int page)
    {
        // The popup opens at the page remembered here, so this has to be set first: 1 leads to the
        // pet's meals, 2 to the fishes.
        Hero.LastHeroPopupPanelIndex = page;
        HeroPopup.Template.ShowAsync(screen =>
            screen.OpenAsync(Hero, PlayerState.Items, PlayerState.Pets, PlayerState.Fishes, PlayerState.Baits, Town.Token)).Drop();
        Settle();
    }

    /// <summary>
    /// Fails on no match as well as on two. The properties are split at spaces and compared as
    /// whole pieces, so "fishDelta=-6" doesn't match "fishDelta=-60". Without properties the name
    /// alone decides.
    /// </summary>
    void AssertReported(string name, params string[] properties) =>
        Assert.Single(_reports.Events, sent => sent.Name == name && properties.All(sent.Properties.Split(' ').Contains));
}
