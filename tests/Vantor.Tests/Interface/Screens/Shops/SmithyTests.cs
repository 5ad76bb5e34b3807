using Vantor.Combat;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Shops;
using Vantor.Prototypes;

namespace Vantor.Tests.Interface.Screens.Shops;

public sealed class SmithyTests : ShopTest
{
    static List<Offer<Item>> Stock => EquipmentStock.Build(Hero, Tweakable.Instance.Shop.RarityCostFactor);

    [Fact]
    public void An_item_put_on_at_once_is_still_worn_after_a_restart()
    {
        new SampleHero { Level = 12, Trophies = 200, Coins = 100_000, Masteries = 1 }.Apply();
        Item item = BuyFirst(item => Hero.CanEquip(item));
        Game.Click("Equip");
        Settle();
        Assert.Null(Game.World.Find<NewItemOverlay>());
        Assert.False(Visit.IsCompleted);

        Reload();
        Assert.Equal(item.ToString(), Hero.GetEquippedInSlotOf(item)!.ToString());
    }

    [Fact]
    public void An_item_out_of_reach_says_why_and_goes_into_the_bag()
    {
        SetCoins(100_000);
        while (Stock.TrueForAll(offer => Hero.CanEquip(offer.Goods)))
            Hero.RerollShopItems();
        Item item = BuyFirst(item => !Hero.CanEquip(item));
        Hero.CanEquip(item, out string reason);
        Assert.Contains(reason, Texts);
        Assert.DoesNotContain("Equip", Texts);

        Game.Strike(Key.Escape);
        Settle();
        Assert.False(Visit.IsCompleted);
        Assert.Same(item, PlayerState.Items[^1]);
        Assert.False(Hero.IsItemEquipped(item));
    }

    [Fact]
    public void What_fills_an_empty_slot_is_described_alone()
    {
        while (!Stock.Exists(offer => offer.Goods is Ring))
            Hero.RerollShopItems();
        Open(nameof(Shop));

        Game.Click(Cards[Stock.FindIndex(offer => offer.Goods is Ring)]);

        Assert.Equal("Selected item", Assert.Single(Game.Scenes.Current.FindAll<InventoryItemDetails>()).Name);
    }

    [Fact]
    public void A_new_item_is_shown_without_a_comparison()
    {
        NewItemOverlay overlay = Game.Scenes.Current.Create(NewItemOverlay.Template);

        overlay.DisplayAsync(Hero, Make<Sword>(10), Town.Token).Drop();

        Assert.False(overlay.Object.Find<PowerPlate>()!.Arrow.IsActive);
    }

    [Fact]
    public void A_bought_predefined_item_makes_room_for_a_random_one()
    {
        PredefinedShopRecord first = PredefinedShopRecord.GetPredefinedShopRecordsForRefreshIndex(1)[0];
        List<Offer<Item>> before = Stock;
        Assert.Equal((0, first.ItemType, first.GetRarity()), (before[^1].Slot, $"{before[^1].Goods.Kind}", before[^1].Goods.Rarity));

        Hero.MarkItemPurchased(0);
        Assert.Equal([6, 5, 4, 3, 2, 1], Stock.Select(offer => offer.Slot));
        Assert.Equal(before[..^1].Select(offer => $"{offer}"), Stock[1..].Select(offer => $"{offer}"));
    }

    [Fact]
    public void Each_level_gained_adds_goods_in_front()
    {
        Tune(shop => shop with { ShopItemCount = 4, AdditionalItemCountOnLevelUp = 2 });
        List<Offer<Item>> before = Stock;
        Hero.AddLevels(2);
        Assert.Equal(8, Stock.Count);
        Assert.Equal(before.Select(offer => $"{offer}"), Stock[4..].Select(offer => $"{offer}"));
    }

    [Theory]
    [InlineData(AffixFlags.None, 15)]
    [InlineData(AffixFlags.CriticalHit, 22)]
    public void A_price_is_the_cost_times_the_factor_of_the_rarity_rounded_down(AffixFlags affixes, int price)
    {
        var sword = new Sword(Factory.GetDefinition<SwordDefinition>(1) with { Cost = 15 }, affixes);
        Assert.Equal(price, EquipmentStock.GetItemCost(sword, [new(Rarity.Rare, 1.5f), new(Rarity.Epic, 2.5f)]));
    }

    Item BuyFirst(Func<Item, bool> suits)
    {
        Open(nameof(Shop));
        Card card = Cards.First(card => suits(card.Find<InventoryItemImage>()!.Item!));
        Item item = card.Find<InventoryItemImage>()!.Item!;
        Buy(card);
        return item;
    }
}
