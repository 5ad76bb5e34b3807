/*
 * Opens the hero's screen, the mastery popup and the backpack with heroes made to show full,
 * sparse and empty pages. The hero's pages go through ShowHero, which makes the hero, selects the
 * page, opens the screen and may click one element. The samples replace the hero in PlayerState,
 * so a sample has to run inside its scene and before the popup that shows it. The two town scenes
 * instead build the real town and open a page by its key.
 */
using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Gameplay.Town;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Heroes;
using Vantor.Prototypes.Interface;
using LogLevel = CorvaneCore.Logging.LogLevel;

namespace Vantor.Prototypes.Screens;

/// <summary>The pages of the hero's screen, the masteries and the backpack: well filled, at their limits and empty.</summary>
public static class HeroScenes
{
    /// <summary>
    /// A copy of the veteran with five properties changed; masteries, pets, coins, boots and ring
    /// carry over, so a change to the veteran shows here too.
    /// </summary>
    static readonly SampleHero Champion = SampleHero.Veteran with { Level = 50, Rarity = Rarity.Legendary, SpareItems = 60, Avatar = 1, Stock = 120 };

    /// <summary>
    /// Heroes are passed as functions, not as finished objects, because every new hero replaces the
    /// last one in PlayerState. Building the list thus leaves the running game alone.
    /// </summary>
    public static IEnumerable<TestScene> All =>
    [
        new("InventoryTest", scene =>
        {
            // This scene alone adds the board of affixes, on the HUD's canvas and so apart from
            // the hero's screen.
            ShowHero(scene, Collector, page: 0);
            scene.Put(new Panel { Children = { AllAffixes() } }.OnCanvas(CanvasOrder.Hud));
        }),
        HeroScreen("InventoryTest-chosen", Lived(Champion), page: 0, screen => screen.Find<CellShelf>()!.FindAll<InventoryItemImage>().ElementAt(2)),
        HeroScreen("InventoryTest-worn", Lived(Champion), page: 0, screen => screen.Find<Outfit>()!.Slots[2]),
        HeroScreen("InventoryTest-new", Lived(new()), page: 0),
        HeroScreen("InventoryTest-few", Lived(new() { Level = 4, SpareItems = 5 }), page: 0),
        HeroScreen("InventoryTest-pets", Collector, page: 1),
        HeroScreen("InventoryTest-tiger", Lived(SampleHero.Veteran), page: 1),
        HeroScreen("InventoryTest-next-level", Lived(SampleHero.Veteran), page: 1, screen => screen.Find<PetSheet>()!.Experience),
        HeroScreen("InventoryTest-phoenix", Lived(Champion), page: 1, screen => screen.FindAll<PetItemImage>().Last()),
        HeroScreen("InventoryTest-fish", Collector, page: 2, screen => screen.Find<FishItem>()),
        HeroScreen("InventoryTest-all-fish", Lived(Champion), page: 2, screen => screen.FindAll<FishItem>().Last()),
        HeroScreen("InventoryTest-no-fish", Lived(new() { Tokens = 1 }), page: 2),
        new("MasteryPopupTest", scene => ShowMasteries(scene, Scholar())),
        new("MasteryPopupTest-spells", scene => ShowMasteries(scene, Healer())),
        new("town-hero", scene => OpenInTownAsync(scene, Key.H).Drop(scene)),
        new("town-masteries", scene => OpenInTownAsync(scene, Key.K).Drop(scene)),
        new("BackpackPopupTest", scene => ShowBackpackAsync(scene, isFilled: true).Drop(scene)),
        new("BackpackPopupTest-empty", scene => ShowBackpackAsync(scene, isFilled: false).Drop(scene)),
    ];

    static CharacterData Collector()
    {
        CharacterData hero = ScreenSamples.Collector();
        // Marks every item as unseen, so each one counts as news.
        hero.UnseenLootItems.AddRange(PlayerState.Items);
        // Next(10) gives 0 to 9 and only 2 to 9 pass, so about eight in ten baits are kept. Their
        // counts run from 0 to 29, so a bait can be listed with none left.
        foreach (BaitRecord bait in BaitRecord.FromCSV().Where(_ => StaticRandom.Shared.Next(10) > 1))
            PlayerState.DebugBag.Baits[bait] = StaticRandom.Shared.Next(30);
        return hero;
    }

    /// <summary>With half-filled bars, and news on the pages.</summary>
    static Func<CharacterData> Lived(SampleHero sample) => () =>
    {
        CharacterData hero = sample.Create();
        // Half of what the current level asks for fills the bar without reaching the next level.
        hero.AddXp(XpLevelRecord.GetLevel(hero.XpLevel).XpForLevel / 2, "Test");
        // Worn items are left out, since they are no news. A hero without spare items has only
        // worn ones among the last two, so nothing is marked; TakeLast likewise copes with an
        // empty bag of pets.
        hero.UnseenLootItems.AddRange(PlayerState.Items.TakeLast(2).Where(item => !hero.IsItemEquipped(item)));
        hero.UnseenPets.AddRange(PlayerState.Pets.TakeLast(1));
        // Multiplies before dividing, so a pet that needs 300 gains 200 and stays below its next
        // level.
        PlayerState.DebugBag.Pets.ForEach(pet => pet.GainXp(pet.XpToNextLevel * 2 / 3));
        return hero;
    };

    /// <summary>It scrolls in the strip that the town's bar would take. The outline keeps the red numbers readable on parchment.</summary>
    static Board AllAffixes()
    {
        // All descriptions go into a single label, one to a line, and the list scrolls because
        // they need more than the board's height of 150.
        var lines = new Label(string.Join('\n', ScreenSamples.SwordOfAllAffixes.GetAffixesDescriptions()), Style.Number);
        var list = new ScrollList { Anchor = Anchor.Fill, Items = { Children = { lines } } };
        return new("parchment") { Width = 900, Height = 150, Anchor = Anchor.Bottom, Margin = 6, Padding = Theme.Inner, Children = { list } };
    }

    /// <param name="choose">What is clicked once the screen is open.</param>
    static TestScene HeroScreen(string name, Func<CharacterData> sample, int page, Func<SceneObject, Element?>? choose = null) =>
        new(name, scene => ShowHero(scene, sample, page, choose));

    static void ShowHero(Scene scene, Func<CharacterData> sample, int page, Func<SceneObject, Element?>? choose = null)
    {
        // Logging is set to trace before the sample runs, so that making the hero is logged too.
        // The setting lasts until the scene's token ends.
        LogManager.ResetUntil(scene.Token, LogLevel.Trace);
        CharacterData hero = sample();
        // The page is chosen through the index the hero remembers, so it has to be set before the
        // screen opens.
        hero.LastHeroPopupPanelIndex = page;

        // The sheet goes to the ground order so that it stays behind the screen opened next.
        KitScenes.Sheet(scene, new Panel()).Canvas!.Order = CanvasOrder.Ground;
        HeroPopup screen = scene.Create(HeroPopup.Template);
        var bag = ScreenSamples.BagOf(hero);
        screen.OpenAsync(hero, bag.Items, bag.Pets, bag.Fishes, bag.Baits, scene.Token).Drop(scene);
        // Runs without awaiting the opening, so it relies on the cells that OpenAsync builds
        // before its first wait. If nothing is chosen, or the element has no click handler,
        // nothing happens.
        choose?.Invoke(screen.Object)?.Clicked?.Invoke(default);
    }

    /// <summary>Over the real town, for a new player whom the tutorial tells about boots, a pet and healing.</summary>
    static async Task OpenInTownAsync(Scene scene, Key tab)
    {
        // The tiger is in OtherPets and not in Pet, so the hero owns it without having equipped
        // it, which leaves something for the hints to point at.
        CharacterData hero = new SampleHero { IsNewPlayer = true, Level = 3, RunsWon = 2, OtherPets = [PetType.Tiger], SpareItems = 4 }.Create();
        // The steps about quests are marked as seen so that they do not come before the ones this
        // scene is about.
        hero.MarkTutorialStepSeen(TutorialInstructionStep.QuestStart);
        hero.MarkTutorialStepSeen(TutorialInstructionStep.QuestEnd);
        hero.AddMasteryDiscovery(MasteryType.Heal, 1);
        TownScene.Build(scene);
        // The town gets a moment to start before the key is struck.
        await Frame.Delay(0.3f, scene.Token);
        scene.Game.Tap(tab);
    }

    /// <summary>Rich in points, with up to fourteen books picked by chance.</summary>
    static CharacterData Scholar()
    {
        CharacterData hero = ScreenSamples.NewHero();
        hero.AddMasteryLevel(MasteryType.Sword, 1);
        hero.AddMasteryDiscovery(MasteryType.Sword, 2);
        hero.AddLevels(50);
        // Next(15) gives 0 to 14. The available books are fetched anew on each turn, because a
        // book just added can change which ones are on offer.
        for (int books = StaticRandom.Shared.Next(15); books > 0; books--)
            hero.AddBook(StaticRandom.Shared.GetItems([.. hero.GetAvailableBooks()], 1)[0]);
        return hero;
    }

    /// <summary>Heal has levels in every state, and another tab has news.</summary>
    static CharacterData Healer()
    {
        CharacterData hero = new SampleHero { Level = 20 }.Create();
        // Four discoveries against two levels leave two that are found but not yet raised.
        // Lockpick gets a discovery and an unseen book, so that its tab has news while Heal is
        // shown.
        hero.AddMasteryDiscovery(MasteryType.Heal, 4);
        hero.AddMasteryLevel(MasteryType.Heal, 2);
        hero.AddMasteryDiscovery(MasteryType.Lockpick, 1);
        hero.UnseenBooks.Add(BookRecord.GetBookRecord(MasteryType.Lockpick, 2));
        return hero;
    }

    /// <summary>
    /// No update action is passed, as there is no HUD here whose counters would need it.
    /// </summary>
    static void ShowMasteries(Scene scene, CharacterData hero)
    {
        KitScenes.Sheet(scene, new Panel()).Canvas!.Order = CanvasOrder.Ground;
        scene.Create(MasteryPopup.Template).OpenAsync(hero, updateNotificationAction: null, scene.Token).Drop(scene);
    }

    static async Task ShowBackpackAsync(Scene scene, bool isFilled)
    {
        // The empty variant has a new hero and no keys, and it skips the pet and loot below.
        CharacterData hero = isFilled ? ScreenSamples.HeroWith25Levels() : ScreenSamples.NewHero();
        Dictionary<string, int> keys = isFilled ? new() { ["Moon Key"] = 1, ["Star Key"] = 1 } : [];
        if (isFilled)
        {
            hero.EquipPet(Pet.CreatePet(PetType.Tiger, 5)!, equippedByPlayer: false);
            ItemFactory factory = ItemFactory.FromCSV();
            // One drop of each kind of content: the gear goes from a single affix on the bow and
            // the sword to two on the ring and three on the vest, and coins and a book follow.
            hero.AddLootItems(
            [
                new LootDropItem(factory.CreateItemForPowerLevel<Bow>(2, AffixFlags.CriticalHit)),
                new LootDropItem(factory.CreateItemForPowerLevel<Sword>(2, AffixFlags.FirstStrikeAreaDamage)),
                new LootDropItem(factory.CreateItemForPowerLevel<Ring>(2, AffixFlags.Dodge | AffixFlags.BowDamageBonus)),
                new LootDropItem(factory.CreateItemForPowerLevel<Vest>(
                    2, AffixFlags.HealthBonus | AffixFlags.LightningDefense | AffixFlags.ManaPerHit)),
                new LootDropCoins(143),
                new LootDropBook(BookRecord.GetBookRecord(MasteryType.Sword, 3)),
            ]);
        }

        KitScenes.Sheet(scene, new Panel());
        // Opens the backpack again whenever it is closed, with the same hero and keys. Waiting for
        // a frame first keeps the loop from spinning within a single frame, and the token ends it
        // with the scene.
        while (true)
        {
            await Frame.Next(scene.Token);
            await BackpackPopup.Template.ShowAsync(popup => popup.OpenAsync(hero, keys, scene.Token));
        }
    }
}
