/*
 * Plays whole visits in the real town: entering a shop or a tab, acting there with clicks alone,
 * and getting back to a town that can be used again. Enter loads a scene under a fixed random seed
 * and lets it settle. The Click and Strike helpers then act and wait 0.8 seconds, so that the next
 * control is there before it is needed. IsTownFree is the common measure of whether a screen has
 * been left.
 */
using CorvaneCore.Random;
using Vantor.GameData;
using Vantor.Gameplay.Town.Plan;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Quests;
using Vantor.Prototypes;

namespace Vantor.Tests.Interface.Screens;

/// <summary>The screens over the real town and its HUD: each can be used with the mouse alone, and each is left with Esc.</summary>
public sealed class ScreensInTownTests : IDisposable
{
    /// <summary>
    /// The test framework creates a new instance for each case, so no two cases share a game, and
    /// Dispose ends it after the case.
    /// </summary>
    readonly HeadlessGame _game = Game.Headless(TestScenes.Setup);

    /// <summary>
    /// Taken from the enum, so a new kind of shop is tested without a change here, but it needs a
    /// scene named "town-shop-" plus its name.
    /// </summary>
    public static TheoryData<ShopKind> Shops => [.. Enum.GetValues<ShopKind>()];

    static CharacterData Hero => PlayerState.CharacterData;

    /// <summary>
    /// Both halves are needed: the popup may be gone while something else still lies over the town
    /// and catches the pointer.
    /// </summary>
    bool IsTownFree => _game.Scenes.Current.Find<Popup>() is null && _game.Pointer.CanReach(The<DungeonUI>().Background);

    public void Dispose() => _game.Dispose();

    [Theory, MemberData(nameof(Shops))]
    public void A_shop_sells_to_the_mouse_alone(ShopKind kind)
    {
        Enter($"town-shop-{kind}");
        Hero.AddCoins(100_000, "Test");
        int coins = Hero.Coins;

        Click("Offer 1", "Buy");
        // A bought weapon brings up one more question, which has to be answered before the shop
        // can be closed.
        if (kind is ShopKind.Weapons)
            Click("Into the bag");
        Click("Close");

        Assert.True(Hero.Coins < coins);
        Assert.True(IsTownFree);
    }

    [Theory, MemberData(nameof(Shops))]
    public void A_shop_covers_the_town_bar_leaves_the_purse_bright_and_closes_with_Esc(ShopKind kind)
    {
        Enter($"town-shop-{kind}");
        Element shop = (Element)The<Popup>().Object;
        Pill purse = The<DungeonUI>().Object.FindAll<Pill>().Single(pill => pill.Name == "Coins");

        // The town bar lies under the shop, so the click cannot reach its button and throws. The
        // key for the same tab must be ignored as well.
        Assert.Throws<InvalidOperationException>(() => _game.Click("Hero"));
        Strike(Key.H);
        Assert.Null(_game.Scenes.Current.Find<HeroPopup>());
        // The purse has to be drawn above the shop, or it would be dimmed along with the rest of
        // the HUD.
        Assert.True(purse.Canvas!.Order > shop.Canvas!.Order);

        Strike(Key.Escape);
        Assert.True(IsTownFree);
    }

    [Fact]
    public void A_tab_that_is_chosen_while_the_hero_steps_back_from_a_shop_opens_when_he_stands()
    {
        Enter("town-shop-Weapons");
        // Struck directly on the game and not through the helper, whose 0.8 seconds might let the
        // hero finish stepping back. The H key has to fall into that movement and be remembered
        // until he stands.
        _game.Strike(Key.Escape);
        _game.Run(seconds: 0.2f);

        _game.Strike(Key.H);
        _game.Run(seconds: 2);

        Assert.NotNull(_game.Scenes.Current.Find<HeroPopup>());
    }

    [Theory]
    [InlineData("Hero")]
    [InlineData("Hero", "Pets tab")]
    [InlineData("Hero", "Inventory tab")]
    [InlineData("Masteries")]
    [InlineData("Quests")]
    public void A_tab_is_left_with_Esc_or_with_a_click_on_the_town(params string[] way)
    {
        Enter("town-veteran");
        Click(way);
        Assert.False(IsTownFree);
        Strike(Key.Escape);
        Assert.True(IsTownFree);

        // Only the tab itself is opened this time, without its inner page, and it is left by
        // clicking the town instead of by Esc.
        Click(way[0]);
        Assert.False(IsTownFree);
        Click("City");
        Assert.True(IsTownFree);
    }

    [Fact]
    public void The_mouse_alone_equips_and_scraps()
    {
        Enter("town-veteran");
        Click("Hero");
        // Kept in an array so that the same two cells are meant throughout, even if equipping
        // changes which items would pass the filter.
        InventoryItemImage[] cells = [.. The<CellShelf>().FindAll<InventoryItemImage>().Where(cell => Hero.CanEquip(cell.Item!))];

        Click(cells[0]);
        Click("Equip");
        Click(cells[1]);
        Click("Scrap");

        Assert.True(Hero.IsItemEquipped(cells[0].Item!));
        Assert.DoesNotContain(cells[1].Item, PlayerState.Items);
    }

    [Fact]
    public void The_mouse_alone_changes_the_pet_feeds_it_and_sells_a_fish()
    {
        Enter("town-veteran");
        FishRecord fish = FishRecord.GetAllFishes()[0];

        Click("Hero", "Inventory tab", fish.Id, "Sell all", "Pets tab", "Dragon", "Take along");
        // Picked only now, after the sale and the change of pet, because both decide which meals
        // are on show and can be fed.
        Click(_game.Scenes.Current.FindAll<FoodRequestItem>().First(meal => meal.CanFeed));

        Assert.Equal(0, PlayerState.Fishes[fish]);
        Assert.Equal(PetType.Dragon, Hero.Pet!.Type);
        Assert.Single(Hero.Pet.FoodRequests, meal => meal.IsFulfilled);
    }

    [Fact]
    public void The_mouse_alone_learns_a_mastery()
    {
        Enter("town-veteran");
        // Added after Enter, so that they go to the hero whom the loaded scene has set up.
        Hero.AddMasteryDiscovery(MasteryType.Bow, 1);
        Hero.AddMasteryDiscovery(MasteryType.Bash, 1);

        Click("Masteries", "Skill tab", "Bash bar", "Unlock Bash 3");

        Assert.Equal(3, Hero.GetMasteryLevel(MasteryType.Bash));
    }

    [Fact]
    public void The_mouse_alone_looks_at_a_quest_and_declines()
    {
        Enter("town-veteran");

        Click("Quests");
        Click(_game.Scenes.Current.FindAll<QuestMenuItem>()[^1].Button);   // the log opens at the slot to claim, below all quests
        Assert.NotNull(_game.Scenes.Current.Find<QuestPopup>());
        _game.ClickAt(The<QuestMap>().MiddleInWindow);   // cuts the story short
        _game.Run(seconds: 1);
        Click("Not now");

        Assert.Null(_game.Scenes.Current.Find<QuestPopup>());
        Assert.True(The<QuestMenuItem>().CanInteract);
    }

    /// <summary>
    /// Names the missing type in its error, where a bare null would fail later and say less.
    /// </summary>
    T The<T>() where T : class => _game.Scenes.Current.Find<T>() ?? throw new InvalidOperationException($"There is no {typeof(T).Name}.");

    void Enter(string scene)
    {
        // Seeded before loading, so that whatever the scene rolls while it is built comes out the
        // same in each run.
        StaticRandom.Seed(1);
        _game.RunUntilDone(_game.Scenes.Load(scene));
        _game.Run(seconds: 2);
    }

    void Click(params string[] names)
    {
        foreach (string name in names)
        {
            _game.Click(name);
            _game.Run(seconds: 0.8f);
        }
    }

    void Click(Element element)
    {
        _game.Click(element);
        _game.Run(seconds: 0.8f);
    }

    void Strike(Key key)
    {
        _game.Strike(key);
        _game.Run(seconds: 0.8f);
    }
}
