using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Shops;
using Vantor.Prototypes;
using Vantor.Prototypes.Screens;

namespace Vantor.Tests.Interface.Screens.Shops;

public sealed class ShopScreenTests : ShopTest
{
    public ShopScreenTests()
    {
        new SampleHero { Level = 12, Trophies = 200, Coins = 100_000 }.Apply();
        PlayerState.SaveState();
    }

    public static TheoryData<string> RollingShops => [nameof(Shop), nameof(BaitShop), nameof(PetShop)];
    public static TheoryData<string> AllShops => [nameof(Shop), nameof(BaitShop), nameof(PetShop), nameof(BookShop)];

    [Theory, MemberData(nameof(AllShops))]
    public void A_second_click_lets_go_of_the_chosen_goods(string shop)
    {
        Open(shop);
        Game.Click(Cards[0]);
        Game.Click(Cards[1]);
        Assert.Equal([Cards[1]], Cards.Where(card => card.IsSelected));
        Assert.True(Named<Column>("Details").IsActive);

        Game.Click(Cards[1]);
        Assert.DoesNotContain(Cards, card => card.IsSelected);
        Assert.DoesNotContain(Game.Scenes.Current.FindAll<Column>(), column => column.Name == "Details");
        Assert.False(Named<PushButton>("Buy").CanInteract);
        Close();
    }

    [Theory, MemberData(nameof(AllShops))]
    public void The_last_coin_buys_and_one_coin_less_does_not(string shop)
    {
        Open(shop);
        string priceTag = Cards[2].Find<GoodsCell>()!.PriceLabel.Text;
        int price = int.Parse(priceTag.Split(' ')[^1].Replace(",", ""));
        SetCoins(price - 1);
        Game.Click(Cards[2]);
        Game.Strike(Key.Enter);
        Assert.Equal(price - 1, Hero.Coins);

        SetCoins(price);
        Game.Click(Cards[2]);
        Buy(Cards[2]);
        Assert.All(Cards.Select(card => card.Find<GoodsCell>()!.PriceLabel.Text), text => Assert.Contains("<color", text));
        Reload();
        Assert.Equal(0, Hero.Coins);
    }

    [Theory, MemberData(nameof(RollingShops))]
    public void A_restart_brings_neither_new_goods_nor_sold_ones(string shop)
    {
        Open(shop);
        string[] goods = Goods;
        Wait(minutes: 1);
        RestartInto(shop);
        Assert.Equal(goods, Goods);

        Buy(Cards[2]);
        RestartInto(shop);
        Assert.Equal(goods.Where(offer => offer != goods[2]), Goods);
    }

    [Theory, MemberData(nameof(RollingShops))]
    public void Each_token_brings_other_goods_even_within_one_second(string shop)
    {
        Hero.AddShopRefreshTokens(2 - Hero.ShopRefreshTokens, Reason);
        Open(shop);
        DateTimeOffset moment = Game.Now;
        List<string> seen = [string.Concat(Goods)];
        for (int i = 0; i < 2; i++)
        {
            Game.Now = moment;
            Game.Click("Refresh");
            seen.Add(string.Concat(Goods));
        }

        Assert.Distinct(seen);
        Assert.False(Named<PushButton>("Refresh").CanInteract);
        Assert.Contains("<color", Named<PushButton>("Refresh").Price);
        RestartInto(shop);
        Assert.Equal((seen[^1], 0), (string.Concat(Goods), Hero.ShopRefreshTokens));
    }

    [Theory, MemberData(nameof(RollingShops))]
    public void Goods_stay_when_the_time_runs_out_and_change_with_the_next_visit(string shop)
    {
        Open(shop);
        string[] goods = Goods;
        Assert.Matches(@"^00:(09|29):5\d$", Named<Label>("Time left").Text);
        Wait(minutes: 31);
        Settle();
        Assert.Equal("00:00:00", Named<Label>("Time left").Text);
        Assert.Equal(goods, Goods);

        Close();
        Open(shop);
        Assert.NotEqual(goods, Goods);
        Assert.StartsWith("00:29:5", Named<Label>("Time left").Text);
    }

    [Fact]
    public void A_sold_out_shop_says_so_and_after_a_refresh_sells_once_for_one_click()
    {
        Hero.AddShopRefreshTokens(1, Reason);
        Open(nameof(PetShop));
        while (Cards is [var first, ..])
            Buy(first);
        Assert.Contains(Texts, text => text.StartsWith("Sold out"));

        Game.Click("Refresh");
        Settle();
        Assert.DoesNotContain(Texts, text => text.StartsWith("Sold out"));
        var offer = Game.World.Find<PetShop>()!.Offers[0];
        (int coins, int held) = (Hero.Coins, PlayerState.Fishes.GetValueOrDefault(offer.Goods));
        Buy(Cards[0]);
        Reload();
        Assert.Equal(coins - (offer.Goods.BuyCost * offer.Goods.BundleSize), Hero.Coins);
        Assert.Equal(held + offer.Goods.BundleSize, PlayerState.Fishes[offer.Goods]);
    }

    [Theory, MemberData(nameof(AllShops))]
    public void Leaving_the_town_in_the_middle_of_a_purchase_leaves_nothing_on_the_screen(string shop)
    {
        Open(shop);
        Game.Click(Cards[1]);
        Game.Click("Buy");
        Town.Cancel();
        Game.Run(0.1f);
        Assert.True(Visit.IsCanceled);
        Assert.Empty(Game.Scenes.Current.FindAll<Backdrop>());
        Reload();
        Assert.True(Hero.Coins < 100_000);
    }

    [Fact]
    public void Every_scene_of_the_shops_opens_and_closes()
    {
        foreach (TestScene scene in ShopScenes.All)
        {
            Game.Scenes.Load(scene.Name);
            Settle();
            Assert.NotEmpty(Game.Scenes.Current.FindAll<Window>());
            Game.Strike(Key.Escape);
            Settle();
        }
    }
}
