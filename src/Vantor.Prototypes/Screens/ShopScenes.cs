/*
 * Opens the shops and the catch screen for sample customers and, where asked, clicks through them
 * by control name. Visit turns a customer function, an opening function and a list of names into a
 * test scene, and Play carries it out. Customers are created at the start of each scene, either
 * from the two SampleHero records or by Shopper, Reader and PetOwner, which build on
 * ScreenSamples.
 */
using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Shops;
using Vantor.Prototypes.Interface;
using LogLevel = CorvaneCore.Logging.LogLevel;

namespace Vantor.Prototypes.Screens;

/// <summary>The four shops as they open, with something chosen, and at their limits.</summary>
public static class ShopScenes
{
    static readonly SampleHero Customer = new() { Level = 6, Coins = 750, Tokens = 3 };
    static readonly SampleHero Champion = SampleHero.Veteran with { Level = 50, Coins = 600_000, Rarity = Rarity.Legendary };

    public static IEnumerable<TestScene> All =>
    [
        Visit("ShopTest", Shopper, (scene, hero) =>
            scene.Create(Shop.Template).OpenAsync(hero, new(hero, ScreenSamples.Loot(count: 20, highestLevel: 4)), rarityCosts: [], scene.Token)),
        Visit("ShopTest-chosen", Champion.Create, OpenSmithy, "Offer 5"),
        Visit("ShopTest-bought", Champion.Create, OpenSmithy, "Offer 5", "Buy"),
        Visit("BaitShopTest", Customer.Create, OpenBaitShop),
        Visit("BaitShopTest-chosen", (Customer with { Coins = 30, Tokens = 0 }).Create, OpenBaitShop, "Offer 5"),
        Visit("BookShopTest", Reader, OpenBookShop),
        Visit("BookShopTest-chosen", Champion.Create, OpenBookShop, "Offer 4"),
        Visit("BookShopTest-empty", (Customer with { Masteries = 2 }).Create, OpenBookShop),
        Visit("PetShopTest", PetOwner, OpenPetShop),
        Visit("PetShopTest-chosen", PetOwner, OpenPetShop, "Offer 4"),
        Visit("FishingSuccessTest", Customer.Create, (scene, _) =>
            scene.Create(FishingSuccess.Template).OpenAsync(FishRecord.RandomPick(), scene.Token)),
    ];

    /// <param name="clicks">The names of the controls that are clicked once the screen is open.</param>
    static TestScene Visit(string name, Func<CharacterData> customer, Func<Scene, CharacterData, Task> open, params string[] clicks) =>
        new(name, scene => Play(scene, customer, open, clicks).Drop(scene));

    /// <summary>
    /// Opens the screen, performs the clicks in order and then waits for the visit to end.
    /// </summary>
    static async Task Play(Scene scene, Func<CharacterData> customer, Func<Scene, CharacterData, Task> open, string[] clicks)
    {
        KitScenes.Sheet(scene, new Panel());
        await Frame.Next(scene.Token);
        // Runs up to the first wait inside the opening function and is awaited only after the
        // clicks. The controls to be clicked must exist by then, since no frame passes in between.
        Task visit = open(scene, customer());
        foreach (string name in clicks)
        {
            // Searched for anew at each click, so "Buy" is looked up after the handler of "Offer
            // 5" has run. The handler is called directly, without the pointer: Clicked if it is
            // set, otherwise Pressed. A missing name, or a control with neither handler, throws.
            Control control = scene.FindAll<Control>().First(control => control.Name == name);
            (control.Clicked ?? control.Pressed)!(default);
        }

        await visit;
    }

    /// <summary>
    /// Starts from gear of level 10 and then adds five levels, 750 coins and three refresh tokens,
    /// so he can both buy and refresh.
    /// </summary>
    static CharacterData Shopper()
    {
        CharacterData hero = ScreenSamples.HeroWithGearOfLevel10();
        hero.AddCoins(750, "ShopTest");
        hero.AddLevels(5);
        hero.AddShopRefreshTokens(3, "ShopTest");
        return hero;
    }

    static CharacterData Reader()
    {
        CharacterData hero = ScreenSamples.NewHero(levels: 10);
        hero.AddTrophies(40, "Test");
        hero.AddCoins(350, "BookShopTest");
        return hero;
    }

    static CharacterData PetOwner()
    {
        CharacterData hero = ScreenSamples.Collector();
        hero.AddCoins(10_000, "_petShopTest");
        return hero;
    }

    /// <summary>
    /// Sells from the running game's items at the tuned rarity costs, whereas the plain ShopTest
    /// makes its own bag of 20 items of levels 1 to 4 and passes no rarity costs.
    /// </summary>
    static Task OpenSmithy(Scene scene, CharacterData hero) =>
        scene.Create(Shop.Template).OpenAsync(hero, PlayerState.Items, Tweakable.Instance.Shop.RarityCostFactor, scene.Token);

    static Task OpenBaitShop(Scene scene, CharacterData hero) => scene.Create(BaitShop.Template).OpenAsync(hero, PlayerState.Baits, scene.Token);

    static Task OpenBookShop(Scene scene, CharacterData hero) =>
        scene.Create(BookShop.Template).OpenAsync(hero, hero.GetAvailableBooks(), scene.Token);

    /// <summary>
    /// Expects a hero from PetOwner, whose Collector sample has put pets and a hundred fish into
    /// the running game's bag.
    /// </summary>
    static Task OpenPetShop(Scene scene, CharacterData hero)
    {
        LogManager.ResetUntil(scene.Token, LogLevel.Trace);
        // BagOf ties the fish to this hero, so that trading them uses his purse and not that of
        // the running game's hero.
        return scene.Create(PetShop.Template).OpenAsync(hero, PlayerState.Pets, ScreenSamples.BagOf(hero).Fishes, scene.Token);
    }
}
