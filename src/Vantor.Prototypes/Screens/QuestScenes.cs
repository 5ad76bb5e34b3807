/*
 * Shows the quest log and its popups, each scene with a sample hero made when the scene starts.
 * InTown and InCrypt differ in the backdrop alone: both go through Stage, which draws the picture,
 * creates the hero, waits a frame and then runs an opening function with the hero and the scene's
 * token. Those functions first bring the hero into the needed state, through Accept, Finds or
 * progress tracking, and then show the popup. EnterTown takes another way: it prepares the hero,
 * builds the real town scene and taps named buttons on a timer.
 */
using CorvaneCore.Logging;
using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;
using Vantor.App;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Hero.Pets;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Quests;

namespace Vantor.Prototypes.Screens;

/// <summary>The quest log and all that follows from it: details, goals, banners, the ends of a run, and new levels.</summary>
public static class QuestScenes
{
    const string LedgerQuest = "Quest_Sorenza_030";

    /// <summary>
    /// The scenes vary these samples using "with", which copies, so a changed trophy or coin count
    /// in one scene doesn't reach another.
    /// </summary>
    static readonly SampleHero Novice = new() { Level = 3, Trophies = 15, Coins = 120 };
    static readonly SampleHero Champion = SampleHero.Veteran with { Level = 45, Trophies = 900, Coins = 600_000, Rarity = Rarity.Legendary };

    public static IEnumerable<TestScene> All =>
    [
        // Log and details can send the hero on a quest, and a level is only ever grown for the hero of the running game.
        InTown("QuestLogTest", () => WithEmptyLog(PlayerState.CharacterData, trophies: 15), OpenBusyLog),
        InTown("QuestLogTest-slots", (Novice with { Trophies = 32, QuestSlots = 2, Tokens = 2 }).Create, OpenLogWithSlots),
        InTown("QuestPopupTest", new SampleHero().Create,
            (hero, token) => OpenDetails(hero, QuestCollection.FromCSV().OfType<DynamicQuestRecord>().ElementAt(1), token)),
        InTown("QuestPopupTest-longest", Champion.Create,
            (hero, token) => OpenDetails(hero, QuestCollection.FromCSV().MaxBy(quest => quest.Info.QuestPopupText.Length)!, token)),
        InTown("QuestEndPopupWinTest", () => WithEmptyLog(ScreenSamples.NewHero(), trophies: 5), OpenVictory),
        InTown("QuestEndPopupWinTest-late", Champion.Create, OpenVictory),
        InTown("LevelUpPopupTest", Novice.Create, OpenLevelUp),
        InTown("PetLevelUpPopupTest", Champion.Create, (_, token) => Prefabs.Instance.PetLevelUpPopup.ShowAsync(popup =>
            popup.OpenAsync(Pet.CreatePet(PetType.Tiger, 5)!, Pet.CreatePet(PetType.Tiger, 4)!, token))),
        InCrypt("QuestGoalsPopupTest", () => ScreenSamples.HeroWith25Levels(trophies: 250), OpenGoals),
        InCrypt("DungeonSummaryTest", () => ScreenSamples.NewHero(levels: 2, trophies: 4),
            (hero, token) => OpenSummary(hero, finds: 4, success: true, token)),
        InCrypt("DungeonSummaryTest-chosen", Champion.Create,
            (hero, token) => OpenSummaryAndChoose<InventoryItemImage>(hero, finds: 11, token)),
        InCrypt("DungeonSummaryTest-book", Novice.Create, (hero, token) => OpenSummaryAndChoose<BookShopItemImage>(hero, finds: 2, token)),
        InCrypt("DungeonSummaryTest-escaped", Novice.Create, (hero, token) => OpenSummary(hero, finds: 0, success: false, token)),
        InCrypt("QuestEndPopupLoseTest", Champion.Create, OpenDefeat),
        InCrypt("LevelBannerTest", Novice.Create, ShowBanner),
        new("quests-first-day", scene => EnterTown(scene, new() { IsNewPlayer = true }, isDone: false, "Quests", "Look")),
        new("quests-reward", scene => EnterTown(scene, Novice with { Level = 1 }, isDone: true, "Quests", "Claim")),
        new("whats-new", scene =>
        {
            // No control names are given, so nothing is tapped and the popup lies over an
            // untouched town.
            EnterTown(scene, Novice, isDone: false);
            scene.Create(WhatsNewPopup.Template);
        }),
    ];

    /// <summary>
    /// Looked up anew on each read, so merely listing the scenes doesn't load the quest table.
    /// </summary>
    static QuestRecord Ledger => QuestCollection.GetQuest<QuestRecord>(LedgerQuest);

    static TestScene InTown(string name, Func<CharacterData> sample, Func<CharacterData, CancellationToken, Task> open) =>
        Stage(name, "place_square", sample, open);

    static TestScene InCrypt(string name, Func<CharacterData> sample, Func<CharacterData, CancellationToken, Task> open) =>
        Stage(name, "place_crypt", sample, open);

    /// <summary>
    /// The sample is a function so that the hero is created when the scene starts and not when the
    /// list is built. It runs before the first wait, and the popup opens one frame later, over a
    /// backdrop that is already in place.
    /// </summary>
    static TestScene Stage(
        string name, string place, Func<CharacterData> sample, Func<CharacterData, CancellationToken, Task> open) => new(name, scene =>
    {
        scene.Put(new Picture { Image = Sprites.Illustration(place), Fit = Fit.Cover }.OnCanvas(CanvasOrder.Ground));
        OpenSoon(sample()).Drop(scene);

        async Task OpenSoon(CharacterData hero)
        {
            await Frame.Next(scene.Token);
            await open(hero, scene.Token);
        }
    });

    /// <summary>The real town with its HUD, in which a control is clicked every two seconds.</summary>
    static void EnterTown(Scene scene, SampleHero sample, bool isDone, params string[] controls)
    {
        // The town receives just the scene and not the hero, so the hero and his quest have to be
        // ready before the town is built in the next step.
        Accept(sample.Create(), QuestCollection.FromCSV().OfType<DynamicQuestRecord>().First()).taskCompleted = isDone;
        VantorGame.Setup.Scenes[DungeonMain.TownScene](scene);
        ClickThrough().Drop(scene);

        async Task ClickThrough()
        {
            foreach (string name in controls)
            {
                // The wait comes before each tap, so "Quests" is tapped after about two seconds
                // and "Look" or "Claim" after about four. The button is searched for after the
                // wait, because the second one may appear only in answer to the first.
                await Frame.Delay(2, scene.Token);
                if (scene.FindAll<Button>().FirstOrDefault(button => button.Name == name) is { } control)   // unless the viewer was quicker
                    scene.Game.Tap(control);
            }
        }
    }

    /// <summary>
    /// Puts the quest into the hero's log and returns the entry that stands for it. The entry is a
    /// shared object, so callers can set taskCompleted on it and the log shows the change.
    /// </summary>
    static QuestProgress Accept(CharacterData hero, QuestRecord quest)
    {
        hero.AddQuestToLog(quest, allowDifficulties: true);
        // Relies on AddQuestToLog appending at the end of the list.
        return hero.ActiveQuests[^1];
    }

    /// <summary>
    /// Spawns quests first and clears them afterwards; in the other order the log could end up with
    /// fresh entries.
    /// </summary>
    static CharacterData WithEmptyLog(CharacterData hero, int trophies)
    {
        hero.AddTrophies(trophies, "Debug");
        hero.CheckQuestSpawn(questWasUsed: false, questSlotWasClaimed: false);
        // Takes the first entry until none is left, which relies on FinishQuest removing the entry
        // from ActiveQuests; otherwise the loop would not end.
        while (hero.ActiveQuests.Count > 0)
            hero.FinishQuest(QuestCollection.GetQuest<QuestRecord>(hero.ActiveQuests[0].id));
        return hero;
    }

    static Task OpenLog(CharacterData hero, CancellationToken token) => QuestLog.Template.ShowAsync(log => log.OpenAsync(hero, null, null, token));

    static Task OpenBusyLog(CharacterData hero, CancellationToken token)
    {
        // Index counts from 0, so of the five picked quests the second and the fourth are shown as
        // completed.
        foreach ((int place, QuestRecord quest) in QuestCollection.FromCSV().RandomPick(5).Index())
            Accept(hero, quest).taskCompleted = place is 1 or 3;
        return OpenLog(hero, token);
    }

    /// <summary>
    /// Needs a hero who already has an active quest, since the first one is finished to free its
    /// place. The trackers are brought up to date before any progress is counted.
    /// </summary>
    static Task OpenLogWithSlots(CharacterData hero, CancellationToken token)
    {
        hero.FinishQuest(QuestCollection.GetQuest<QuestRecord>(hero.ActiveQuests[0].id));
        hero.UpdateTrackers();
        // Reports six successes for each kind of progress event, so that goals of different kinds
        // move without this code knowing which ones the hero has.
        for (int i = 0; i < 6; i++)
            Array.ForEach(Enum.GetValues<ProgressEvent>(), deed => hero.TrackProgress(deed, success: true));
        return OpenLog(hero, token);
    }

    /// <summary>
    /// The quest is accepted inside the callback, when the popup is about to open, and the log line
    /// follows once the popup's task has ended.
    /// </summary>
    static async Task OpenDetails(CharacterData hero, QuestRecord quest, CancellationToken token)
    {
        await QuestPopup.Template.ShowAsync(popup => popup.OpenAsync(Accept(hero, quest), hero, token));
        LogManager.GetLogger("QuestPopupTest").LogTrace("Await finished");
    }

    static Task OpenVictory(CharacterData hero, CancellationToken token)
    {
        // A hero with an emptied log has no entry to win, so a random quest is accepted for him.
        // One who already has quests wins the first of them. Difficulty and rewards are then
        // worked out from that same entry.
        QuestProgress entry = hero.ActiveQuests.FirstOrDefault() ?? Accept(hero, QuestCollection.FromCSV().RandomPick(1).Single());
        ExperienceBar.UpdateXpAndLevelInstant();
        return QuestEndWinPopup.Template.ShowAsync(popup => popup.OpenAsync(
            QuestCollection.GetQuest<QuestRecord>(entry.id), hero.GetDifficultyDataForQuest(entry), hero.GetRewardsForQuest(entry), token));
    }

    static Task OpenLevelUp(CharacterData hero, CancellationToken token)
    {
        // Jumps from level 2 to level 6, so the popup has several levels to account for at once.
        XpLevelRecord left = XpLevelRecord.GetLevel(2), reached = XpLevelRecord.GetLevel(6);
        // The level reached comes before the level left: a third of the experience for level 6,
        // then four fifths of that for level 2.
        return LevelUpPopup.Template.ShowAsync(popup => popup.OpenAsync(reached.XpForLevel / 3, reached, left.XpForLevel * 4 / 5, left, token));
    }

    /// <summary>
    /// Builds up a state with progress from before and during a run, then shows the goals again and
    /// again.
    /// </summary>
    static async Task OpenGoals(CharacterData hero, CancellationToken token)
    {
        hero.UpdateTrackers();
        // Purchases are counted before the hero enters the dungeon, the picked lock and the chests
        // after it, so the order of these calls is part of the sample.
        Track(ProgressEvent.Buy, times: 2);
        // Added straight to the list instead of through Accept, which lets the sample fix the
        // trophy count at 30 and mark the entry as new. It has to be there before EnterDungeon is
        // called for the same quest.
        hero.ActiveQuests.Add(new() { id = LedgerQuest, trophyCountForDifficulty = 30, isNew = true });
        hero.EnterDungeon(Ledger);
        Track(ProgressEvent.LockPick, times: 1);
        Track(ProgressEvent.Chest, times: 6);

        string? icon = QuestTweakable.Instance.GetTaskIconForQuest(Ledger, allowSpecificItemImages: true);
        // Reopens the popup a frame after it closes, so it can be tried repeatedly. Nothing breaks
        // out of the loop; only an exception, such as that of a cancelled wait, leaves it.
        while (true)
        {
            await QuestGoalsPopup.Template.ShowAsync(popup => popup.OpenAsync(hero, icon, "4/19", token));
            await Frame.Next(token);
        }

        void Track(ProgressEvent deed, int times)
        {
            for (int i = 0; i < times; i++)
                hero.TrackProgress(deed, success: true);
        }
    }

    /// <summary>
    /// Rolls loot around the hero's level. Next excludes its upper bound, so the offset runs from
    /// -2 to 2: a hero of level 3 gets items of levels 1 to 5, and one of level 1 gets 1 to 3,
    /// because Max lifts anything lower to 1.
    /// </summary>
    static List<Item> Finds(CharacterData hero, int count)
    {
        ItemFactory factory = ItemFactory.FromCSV();
        return [.. Enumerable.Range(0, count).Select(_ => factory.Loot(Math.Max(1, hero.XpLevel + StaticRandom.Shared.Next(-2, 3))))];
    }

    static Task OpenSummary(CharacterData hero, int finds, bool success, CancellationToken token)
    {
        List<Item> loot = Finds(hero, finds);
        // At most two books, and never more than there are finds: 11 finds give up to two, and 0
        // finds give none, which leaves the summary of an escape empty.
        List<BookRecord> books = [.. hero.GetAvailableBooks().Take(Math.Min(finds, 2))];
        QuestRecord quest = QuestCollection.FromCSV().RandomPick(1).Single();
        return DungeonSummaryPopup.Template.ShowAsync(popup => popup.OpenAsync(hero, loot, books, new(hero, [.. loot]), quest, success, token));
    }

    /// <summary>
    /// Opens a successful summary and taps the first cell of the wanted type on the loot shelf,
    /// such as an item or a book.
    /// </summary>
    static async Task OpenSummaryAndChoose<TCell>(CharacterData hero, int finds, CancellationToken token) where TCell : Cell
    {
        // Not awaited yet, because the task lasts as long as the popup and the tap has to happen
        // while it is open. Awaiting it at the end keeps this method running until then and passes
        // on its errors.
        Task summary = OpenSummary(hero, finds, success: true, token);
        Scene scene = Game.Current.Scenes.Current;
        await Frame.Until(() => scene.Find<PushButton>() != null, token);   // the way home, which comes last
        await Frame.Next(token);
        // First throws if the shelf holds no cell of this type, so the hero and the number of
        // finds must be chosen to yield one.
        Game.Current.Tap(scene.Find<LootShelf>()!.Cells.OfType<TCell>().First());
        await summary;
    }

    /// <summary>
    /// Needs a hero with an active quest and at least one available book, as both are taken by
    /// index 0. He enters the dungeon before the loot is added: 1430 coins, three items and a book,
    /// five drops in all.
    /// </summary>
    static Task OpenDefeat(CharacterData hero, CancellationToken token)
    {
        hero.EnterDungeon(QuestCollection.GetQuest<QuestRecord>(hero.ActiveQuests[0].id));
        hero.AddLootItems(
            [new LootDropCoins(1430), .. Finds(hero, 3).Select(item => new LootDropItem(item)), new LootDropBook(hero.GetAvailableBooks()[0])]);
        return QuestEndLosePopup.Template.ShowAsync(popup => popup.OpenAsync(hero, token));
    }

    /// <summary>
    /// The banner is set up and left to itself, so there is nothing to wait for and a completed
    /// task is returned to fit the signature that Stage expects.
    /// </summary>
    static Task ShowBanner(CharacterData hero, CancellationToken token)
    {
        Game.Current.Scenes.Current.Put(new Panel().OnCanvas(CanvasOrder.Hud)).Create(Prefabs.Instance.LevelStartBanner)
            .SetupStartBanner(Ledger, QuestTweakable.Instance.GetTaskIconForQuest(Ledger, allowSpecificItemImages: true), "0/1");
        return Task.CompletedTask;
    }
}
