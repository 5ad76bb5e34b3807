/*
 * Shows the HUD over the furnished trial crypt, as a dungeon or as a town, along with the settings
 * popup and the rows of challenges. Playing makes the hero, builds and starts the level, and after
 * a short wait hands the HUD and the hero to an arranging method. Those methods change the hero,
 * the HUD's widgets or both, and some start animations that run on until the HUD's token ends. The
 * settings and challenges need no level and stand on a plain sheet.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Widgets;
using Vantor.Prototypes.Interface;
using Vantor.Prototypes.Runs;

namespace Vantor.Prototypes.Screens;

/// <summary>The HUDs of a dungeon and of the town with something in every corner, the settings, and the rows of challenges.</summary>
public static class HudScenes
{
    /// <summary>
    /// The arranging methods that are asynchronous are started and not awaited, since Playing takes
    /// a plain action.
    /// </summary>
    public static IEnumerable<TestScene> All =>
    [
        Playing("hud-dungeon", isInDungeon: true, FillDungeonHud),
        Playing("hud-task-done", isInDungeon: true, (hud, _) => FinishTaskAsync(hud).Drop(hud)),
        Playing("hud-backpack", isInDungeon: true, (hud, hero) => OpenOverDungeon(hud, hero, Key.B)),
        Playing("hud-goals", isInDungeon: true, (hud, hero) => OpenOverDungeon(hud, hero, Key.G)),
        Playing("hud-defeat", isInDungeon: true, (hud, _) => ShowDefeatAsync(hud).Drop(hud)),
        Playing("hud-town", isInDungeon: false, FillTownHud),
        Playing("hud-level-up", isInDungeon: false, GainLevel),
        Playing("hud-new-player", isInDungeon: false, ShowFirstHints, new() { IsNewPlayer = true }),
        new("SettingsTest", ShowSettings),
        new("challenges", ShowChallenges),
    ];

    static TestScene Playing(string name, bool isInDungeon, Action<DungeonUI, CharacterData> arrange, SampleHero? sample = null) => new(name, scene =>
    {
        // The hero comes first, because the quest and the level are started for the hero in
        // PlayerState. Without a sample it is the veteran.
        CharacterData hero = (sample ?? SampleHero.Veteran).Create();
        // The steps of TrialCrypt.Enter are repeated here because that method enters the quest
        // every time, while the town must go without one.
        if (isInDungeon)
            HandMadeLevel.EnterQuest(TrialCrypt.Quest);
        var level = new HandMadeLevel(scene);
        TrialCrypt.Furnish(level);
        // Starts about 1.7 units from Bram at (17, 0, 1). The flag makes the same rooms count as a
        // quest location or not.
        level.Start(new(17.6f, 0, -0.6f), run => run.SceneIsQuestLocation = isInDungeon);
        ArrangeAsync().Drop(scene);

        async Task ArrangeAsync()
        {
            // The HUD is looked up only after this wait, as it has to exist by then; changes made
            // earlier could also be undone by the start of the run.
            await Frame.Delay(0.2f, scene.Token);
            arrange(scene.Find<DungeonUI>()!, hero);
        }
    });

    static void FillDungeonHud(DungeonUI hud, CharacterData hero)
    {
        // Takes four fifths of the health, so 100 drops to 20. The product is formed before the
        // division, because 4 / 5 on its own is 0 in whole numbers.
        hero.AddHealth(-hero.Health * 4 / 5);
        (hero.CurrentDungeonStats.DamageBuff, hero.CurrentDungeonStats.AttackSpeedBuff) = (6, 10);
        hero.AddLootItems(hero.GetAvailableBooks().Take(2).Select(book => new LootDropBook(book)));
        hud.UpdateGateKeys(new Dictionary<string, int> { ["Moon Key"] = 1, ["Sun Key"] = 1, ["Star Key"] = 1 });
        (hud.EscapeLabel.Text, hud.EscapeLabel.IsActive, hud.EscapeButton.Object.IsActive) = ("Retreating in 2 seconds", true, true);
        // Only the look of a retreat under way is set: the label, the button and a progress of 0.4
        // are given by hand, and no escape is started.
        hud.EscapeButton.SetProgress(0.4f);
        hud.PetButton.Object.IsActive = true;
        AdvanceChallenges(hero);
    }

    /// <summary>Waits until the banner of the start has left. The pet is in danger and cools down, and a waypoint is set.</summary>
    static async Task FinishTaskAsync(DungeonUI hud)
    {
        // The banner would cover the finished task, so nothing is set until it is gone.
        await Frame.Until(() => hud.Object.Find<LevelBanner>() == null, hud.Token);
        hud.SetTaskProgress(1, 1);
        hud.PetButton.Object.IsActive = true;
        hud.PetButton.SetProgress(0.6f);
        hud.PetButton.SetUsagesLeft(2);
        hud.PetButton.PlayDangerAnimation(true);
        // Sets the waypoint again each time it ends, so that it stays in view for as long as the
        // scene runs.
        while (true)
            await hud.CoWaypoint(new(16, 0, -3), hud.Token);
    }

    static void OpenOverDungeon(DungeonUI hud, CharacterData hero, Key key)
    {
        // The HUD is filled before the key is struck, so the panel opens on the keys, books and
        // challenges set there.
        FillDungeonHud(hud, hero);
        hud.Object.Scene.TapInTurn(key);
    }

    static void FillTownHud(DungeonUI hud, CharacterData hero)
    {
        // A seven-digit sum tests the width of the coin counter. The counters after it are set
        // directly and do not follow from what the hero owns.
        hero.AddCoins(1_200_000, "Test");
        hud.SetNewItemCounter(12);
        hud.SetMasteriesCounter(unseenBooks: 5, unseenClaimableMasteries: 2);
        hud.SetQuestCounter(3, (Claimable: 1, New: 0), allowTimedCallback: false);
        hero.AddXp(XpLevelRecord.GetLevel(hero.XpLevel).XpForLevel / 2, "Test");
        // The bar is told to catch up after the experience has been added; it is not awaited, so
        // the challenges advance meanwhile.
        ExperienceBar.UpdateXpAndLevelAsync(hud.Token).Drop(hud);
        AdvanceChallenges(hero);
    }

    static void AdvanceChallenges(CharacterData hero)
    {
        // The trackers are updated before any progress is reported, so that there are challenges
        // for it to count towards. One skeleton and two chests then move them on.
        hero.UpdateTrackers();
        hero.TrackProgressEnemy("skeleton", typeof(Sword));
        hero.TrackProgress(ProgressEvent.Chest, success: true);
        hero.TrackProgress(ProgressEvent.Chest, success: true);
    }

    static void ShowFirstHints(DungeonUI hud, CharacterData hero)
    {
        // The quest has to be in the log before the counters are updated, or they would not
        // include it.
        hero.AddQuestToLog(QuestCollection.GetQuest<QuestRecord>(TrialCrypt.Quest), allowDifficulties: false);
        hud.UpdateQuestCounters();
        hud.Object.Find<ExperienceBar>()!.Object.Get<TooltipTrigger>()!.Show();
    }

    static void GainLevel(DungeonUI hud, CharacterData hero)
    {
        // Adds a third more than the level asks for: with 300 needed the hero gets 400, which
        // passes the level and leaves the new bar partly filled.
        hero.AddXp(XpLevelRecord.GetLevel(hero.XpLevel).XpForLevel * 4 / 3, "Test");
        ExperienceBar.UpdateXpAndLevelAsync(hud.Token).Drop(hud);
    }

    static async Task ShowDefeatAsync(DungeonUI hud)
    {
        (hud.Health, hud.Object.IsActive) = (0, false);
        // The prompt to tap comes only after the animation has finished, and the HUD itself is
        // hidden beforehand.
        await hud.ScreenEffectOverlay.DefeatAnimationAsync(hud.Token);
        hud.ScreenEffectOverlay.PlayTapToContinue();
    }

    static void ShowSettings(Scene scene)
    {
        CharacterData hero = ScreenSamples.HeroWithGearOfLevel10();
        KitScenes.Sheet(scene, new Panel());
        scene.Create(SettingsPopup.Template).OpenAsync(hero, "Level Name Here", isEscapeAllowed: true, scene.Token).Drop(scene);
    }

    static void ShowChallenges(Scene scene)
    {
        // The longest description is the hardest to fit, so every unlocked row uses it.
        ProgressChallengeRecord longest = ProgressChallengeRecord.FromCSV().MaxBy(row => row.DescriptionTemplate.Length)!;
        var lists = new Row { Anchor = Anchor.Centre, Spacing = 80 };
        AddList(ProgressChallengeItem.Template, width: 512, isClaimable: true);
        AddList(ProgressChallengeItem.CompactTemplate, width: 672, isClaimable: false);
        KitScenes.Sheet(scene, lists);

        void AddList(Template<ProgressChallengeItem> template, float width, bool isClaimable)
        {
            // Each list shows a full row, one at a third of its amount, a locked one with a
            // requirement and a locked one without. The third is rounded down, so 100 gives 33 and
            // an amount below 3 gives 0.
            Column list = lists.Put(new Column { Width = width, Spacing = Theme.Gap });
            list.Create(template).Configure(new(longest, longest.Amount), isClaimable);
            list.Create(template).Configure(new(longest, longest.Amount / 3), isClaimable);
            list.Create(template).ConfigureLocked(requirement: 130);
            list.Create(template).ConfigureLocked();
        }
    }
}
