/*
 * Opens each popup in the Popups table and holds it to common rules: the mouse can leave it,
 * Escape closes it, and it stays legible and on screen at several window sizes. The table maps a
 * name to an opener and a way out, and Names turns its keys into theory cases, so a new entry is
 * covered by all three theories at once. OpenAndWait lets a popup finish its show, and
 * AssertCloses checks that it ends and leaves no popup in the world. The constructor must have
 * prepared the hero before an opener runs, since the openers read Hero and Quest. The remaining
 * tests look closer at the summary, the level-up and the skill check.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Hero.Pets;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Dungeon.Fight;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Prototypes;
using Vantor.Prototypes.Avatars;
using Vantor.Prototypes.Screens;
using Vantor.Tests.Interface.Dungeon.Dialogs;
using Vantor.Tests.Interface.Screens;
using static Vantor.Interface.Dungeon.Dialogs.SkillCheckEntry;

namespace Vantor.Tests.Interface.Popups;

/// <summary>What holds for all popups of a run and of its end, each with the large numbers of a late hero.</summary>
public sealed class EveryPopupTests : DialogTest
{
    /// <summary>The way out of a popup that takes a click anywhere.</summary>
    const string Anywhere = "";

    /// <summary>How each is opened, and the control that leaves it.</summary>
    static readonly Dictionary<string, (Func<Scene, Task> Open, string WayOut)> Popups = new()
    {
        ["settings"] = (Of(SettingsPopup.Template, (popup, token) => popup.OpenAsync(Hero, "Crypt", isEscapeAllowed: false, token)), "Close"),
        ["enemy details"] = (Of(EnemyInfoPopup.Template, ShowWordiestEnemy), "Close"),
        ["altar"] = (Of(AltarPopup.Template, (popup, token) => popup.OpenAsync("Health", "AttackSpeed", 1240, 15, token)), "Close"),
        ["story"] = (Of(StoryPopup.Template, (popup, token) => popup.OnResultAsync(StoryRecord.FromCSV("Bram_Waiting"), token)), "Negative"),
        ["skill check"] = (Of(SkillCheckPopup.Template, OfferGate), "Negative"),
        ["portal"] = (Of(DungeonExitPortalPopup.Template, (popup, token) => popup.OpenAsync(Hero.CurrentDungeonStats, Quest, token)), "Negative"),
        ["found pet"] = (Of(PetFoundPopup.Template, FindDragon), "Positive"),
        ["fishing"] = (scene => new Riverbank(scene).FishAsync([], scene.Token), "Close"),
        ["summary"] = (Of(DungeonSummaryPopup.Template, SumUp), "Back to town"),
        ["defeat"] = (Of(QuestEndLosePopup.Template, (popup, token) => popup.OpenAsync(Hero, token)), "Give up"),
        ["victory"] = (Of(QuestEndWinPopup.Template, HandIn), "Continue"),
        ["level-up"] = (Of(LevelUpPopup.Template, (popup, token) => popup.OpenAsync(0, Level(45), 0, Level(44), token)), Anywhere),
        ["pet level-up"] = (Of(PetLevelUpPopup.Template, (popup, token) => popup.OpenAsync(Dragon(20), Dragon(10), token)), Anywhere),
        ["notice"] = (Of(NoticePopup.Template, (popup, token) => popup.OpenAsync("Your Save", "The disk is full.", token)), "Understood"),
    };

    /// <summary>
    /// The order matters: Quest reads the hero's first active quest, so the sample hero is applied
    /// before the dungeon is entered, and the loot is added once he is inside.
    /// </summary>
    public EveryPopupTests()
    {
        (SampleHero.Veteran with { Level = 45, Coins = 600_000, Rarity = Rarity.Legendary }).Apply();
        Hero.EnterDungeon(Quest);
        Hero.AddLootItems([new LootDropCoins(12_860), .. Enumerable.Range(0, 12).Select(_ => new LootDropItem(Factory.Loot(45)))]);
        Game.Step = 0.05f;
    }

    /// <summary>
    /// Just the names are theory data, and each test looks up its entry. That keeps delegates out
    /// of the test cases and gives each case a readable name.
    /// </summary>
    public static TheoryData<string> Names => [.. Popups.Keys];

    /// <summary>
    /// Evaluated at each use and fails on a hero without an active quest.
    /// </summary>
    static QuestRecord Quest => QuestOf(Hero.ActiveQuests[0]);

    [Theory]
    [MemberData(nameof(Names))]
    public void The_mouse_alone_leaves_it(string name)
    {
        Task open = OpenAndWait(name);

        // Popups marked Anywhere get a click near the corner of the window; the others need a
        // click on the control that their entry names.
        if (Popups[name].WayOut is Anywhere)
            Game.ClickAt(new(5, 5));
        else
            Game.Click(Popups[name].WayOut);

        AssertCloses(open);
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Escape_closes_it(string name)
    {
        // Adding the negated count brings it to zero: 3 tokens plus -3.
        Hero.AddReviveTokens(-Hero.ReviveTokens, Reason);   // whoever could rise again must click to give up
        Task open = OpenAndWait(name);

        Game.Strike(Key.Escape);

        AssertCloses(open);
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Its_texts_are_legible_and_it_stays_inside_every_window(string name)
    {
        OpenAndWait(name);

        // The same open popup goes through wide, very wide and 4:3 windows, so it must also adapt
        // while it is showing. The short run after each change lets the layout follow before
        // anything is measured.
        foreach (Vector2 size in (Vector2[])[new(1280, 720), new(1920, 1080), new(2560, 1080), new(1024, 768)])
        {
            Game.WindowSize = size;
            Game.Run(seconds: 0.1f);
            Assert.Empty(Game.CrampedTexts());
            Assert.All(Game.Scenes.Current.FindAll<Window>(), AssertOnScreen);
            Assert.All(Game.Scenes.Current.FindAll<Window>(), window => Assert.InRange(window.Size.X, 0, WindowSize.Medium.Width));
            Assert.All(Game.Scenes.Current.FindAll<PushButton>(), AssertOnScreen);
        }
    }

    [Fact]
    public void The_summary_has_room_to_compare_the_richest_items()
    {
        OpenAndWait("summary");
        // SumUp supplies four finds, and their list may scroll by less than one unit.
        Assert.True(Game.Scenes.Current.Find<Scroll>()!.Range < 1, "Four finds need no scroll bar.");

        // Each find is selected in turn, because the height of the cards depends on the item. The
        // worn card, the found card and the scrap button must all fit at the same time.
        foreach (Element find in Game.Scenes.Current.Find<LootShelf>()!.Cells)
        {
            Game.Click(find);
            Game.Run(seconds: 1);
            Assert.All((string[])["Worn", "Find", "Scrap"], part => AssertOnScreen(Shown<Element>(part)!));
        }
    }

    [Fact]
    public void The_gains_of_every_level_fit_into_their_window()
    {
        // Each pass shows the step from one level to the next, so the last one needs the record of
        // level 51.
        for (int level = 1; level <= 50; level++)
        {
            LevelUpPopup popup = Open(LevelUpPopup.Template);
            // Nobody answers this popup, so its task is dropped instead of awaited, and DestroyNow
            // takes the popup away before the next level opens another.
            popup.OpenAsync(0, Level(level + 1), 0, Level(level), popup.Token).Drop();
            Game.Run(seconds: 0.5f);

            Window window = popup.Object.Find<Window>()!;
            AssertOnScreen(window);
            // The check of the window alone would not notice a grid of gains that is wider than
            // the body around it.
            Assert.True(popup.Object.Find<Grid>()!.Size.X <= window.Body.Size.X);
            popup.Object.DestroyNow();
        }
    }

    [Fact]
    public void The_reels_can_be_hurried_and_left_with_escape_alone()
    {
        Hero.LockPickSkillChecksDoneCount = 100;   // past the scripted rolls of a new player
        Config hopeless = new(Config.ButtonType.LockPick, 200, 0, true);
        var result = SkillCheckPopup.Template.ShowAsync(popup =>
        {
            popup.Configure(StoryRecord.FromCSV("GoldenDoor"));
            return popup.OnResultAsync(true, Hero, [hopeless], enableTypewriter: false, Token);
        });
        // Read before the roll, so that the comparison at the end shows that giving up has cost no
        // reroll token.
        int tokens = Hero.SkillRerollTokens;
        ClickWhenReady("LockPick");
        // The first Escape must wait until the popup listens for a press, and the second until the
        // button to leave can be clicked. Struck earlier, a key would test another phase than the
        // one meant.
        Game.RunUntil(() => Game.Pointer.IsPressAwaited);

        Game.Strike(Key.Escape);
        Game.RunUntil(() => CanClick("Leave it"));
        Game.Strike(Key.Escape);

        Assert.Equal((SkillCheckPopup.Result.SkillFailure, tokens), (Game.RunUntilDone(result, atMost: 2).Item1, Hero.SkillRerollTokens));
    }

    /// <summary>
    /// Turns a template and an opening call into a function of the scene. Nothing is evaluated
    /// until that function runs, which is why the static table can mention Hero and Quest before a
    /// hero has been set up.
    /// </summary>
    static Func<Scene, Task> Of<T>(Template<T> template, Func<T, CancellationToken, Task> open) where T : Component, new() =>
        scene => template.ShowAsync(popup => open(popup, scene.Token));

    static XpLevelRecord Level(int level) => XpLevelRecord.GetLevel(level);

    static Pet Dragon(int level) => Pet.CreatePet(PetType.Dragon, level)!;

    /// <summary>
    /// The longest description of all enemies and a row of twelve health values put the most strain
    /// on the layout.
    /// </summary>
    static Task ShowWordiestEnemy(EnemyInfoPopup popup, CancellationToken token)
    {
        EnemyRecord enemy = EnemyRecord.FromCSV().MaxBy(row => row.Description.Length)!;
        return popup.OpenAsync(null, Quest, enemy, [.. Enumerable.Repeat(enemy.HealthMax, 12)], token);
    }

    /// <summary>
    /// Configure has to come before OnResultAsync, which then offers both skills. The typewriter is
    /// on here, so the text needs time before it is complete.
    /// </summary>
    static Task OfferGate(SkillCheckPopup popup, CancellationToken token)
    {
        popup.Configure(StoryRecord.FromCSV("GoldenDoor"));
        Config[] skills = [new(Config.ButtonType.LockPick, 85, 40, true), new(Config.ButtonType.ForceDoor, 15, -5, true)];
        return popup.OnResultAsync(true, Hero, skills, enableTypewriter: true, token);
    }

    /// <summary>
    /// The pet is created in the popup's own scene and handed to the popup.
    /// </summary>
    static Task FindDragon(PetFoundPopup popup, CancellationToken token) => popup.OpenAsync(
        Quest, StoryRecord.FromCSV("PetFound Dragon"), new TrainingHall(popup.Object.Scene).AddPet(PetType.Dragon, Vector3.UnitX), token);

    /// <summary>
    /// The same four item objects go into the bag and into the list of finds, one of each kind.
    /// </summary>
    static Task SumUp(DungeonSummaryPopup popup, CancellationToken token)
    {
        ItemType[] kinds = [ItemType.Sword, ItemType.Plate, ItemType.Boots, ItemType.Ring];
        List<Item> finds = [.. kinds.Select(kind => Factory.CreateLootItemForDefinition(Factory.GetDefinition(kind, 47), Rarity.Legendary))];
        PlayerState.DebugBag.Items.AddRange(finds);
        return popup.OpenAsync(Hero, finds, [], PlayerState.Items, SpecialQuest, success: true, token);
    }

    static Task HandIn(QuestEndWinPopup popup, CancellationToken token) =>
        popup.OpenAsync(Quest, Hero.GetDifficultyDataForQuest(Hero.ActiveQuests[0]), new(12_345, 9_876, 7, 0), token);

    /// <summary>
    /// Cuts the part's box with the canvas and compares sizes. A box 400 wide that stands out by 10
    /// keeps 390 and fails, while half a unit lost to rounding passes. The part must be on a
    /// canvas.
    /// </summary>
    static void AssertOnScreen(Element part)
    {
        Box seen = part.BoxOnScreen.Overlap(new(Vector2.Zero, part.Canvas!.Root.Size));
        Assert.True(Vector2.Distance(seen.Size, part.BoxOnScreen.Size) < 1, $"'{part}' stands out of the window.");
    }

    /// <summary>Waits until all of it is typed, counted and revealed.</summary>
    Task OpenAndWait(string name)
    {
        Task open = Popups[name].Open(Game.Scenes.Current);
        Game.Run(seconds: 10);
        // A popup that ended by itself would make the closing tests pass without any input.
        Assert.False(open.IsCompleted, "It didn't wait for the player.");
        return open;
    }

    /// <summary>
    /// Allows two seconds for closing, then searches the whole world, so a popup that finished its
    /// task but stayed behind is found too.
    /// </summary>
    void AssertCloses(Task open)
    {
        Game.RunUntilDone(open, atMost: 2);
        Assert.Null(Game.World.Find<Popup>());
    }
}
