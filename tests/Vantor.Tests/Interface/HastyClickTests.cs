/*
 * Plays whole scenes with clicks, keys and drags that come too early, too often or in the wrong
 * place, and checks that nothing is bought, spent, left or closed by accident. The counterpart is
 * checked as well: a deliberate press after a pause works, and a double click still does what a
 * single one would. Open loads a scene and lets it settle, Find and All look up what to press, and
 * Click and Drag send the input at a set rhythm. The results are mostly read from the hero's saved
 * data or from the popups in the world.
 */
using Vantor.App.AvatarSelection;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Quests;
using Vantor.Interface.Widgets;
using Vantor.Prototypes;
using Vantor.Tests.Gameplay.Town;

namespace Vantor.Tests.Interface;

/// <summary>The real screens under a hand that doesn't wait for the right moment.</summary>
public sealed class HastyClickTests
{
    /// <summary>
    /// Seconds between clicks: the first for one quick double click, the second for somebody who
    /// presses on and on.
    /// </summary>
    const float DoubleClick = 0.12f, Hammering = 0.3f;

    static CharacterData Hero => PlayerState.CharacterData;

    [Fact]
    public void Clicks_for_walking_do_not_answer_the_gate_but_one_after_a_pause_does()
    {
        using HeadlessGame game = Open("trial-gate");
        // Given as a share of the window, because the popup isn't there yet and its button can't
        // be asked for its place.
        Vector2 whereThePickWillBe = game.WindowSize * new Vector2(0.63f, 0.55f);
        game.ClickAt(whereThePickWillBe, isHasty: true);
        PlayerController.Walking!.SetPosition(new(0, 0, 11));

        // Goes on clicking while the popup comes up, so that it opens right under a busy pointer.
        while (game.World.Find<SkillCheckPopup>() is null)
            Click(game, whereThePickWillBe, times: 2, Hammering);
        Click(game, whereThePickWillBe, times: 3, Hammering);
        // Even the three clicks after the popup appeared must not answer it, as they belong to the
        // same run of clicks.
        Assert.Equal(0, Hero.LockPickSkillChecksDoneCount);

        // A pause of 0.8 seconds, well above the rhythm before, makes the next click a deliberate
        // one.
        game.Run(seconds: 0.8f);
        game.ClickAt(whereThePickWillBe, isHasty: true);
        Assert.Equal(1, Hero.LockPickSkillChecksDoneCount);
    }

    [Theory]
    [InlineData(0.3f, 0.3f)]
    [InlineData(0.6f, 0.6f)]
    [InlineData(0.45f, 0.7f)]
    public void Who_walks_past_the_open_portal_by_clicks_does_not_leave(float gap, float nextGap)
    {
        using HeadlessGame game = Open("trial-cage");
        Vector3 portal = game.World.Find<DungeonExitEncounter>()!.Position, ahead = new(2.5f, 0, 0);
        // Starts 5 units before the portal, so the path leads through it.
        PlayerController.Walking!.SetPosition(portal - (2 * ahead));
        game.Run(seconds: 1);

        // Swapping the two gaps makes an uneven rhythm: with 0.45 and 0.7 a popup that waits for a
        // steady beat would be fooled.
        for (int click = 0; click < 20; click++, (gap, nextGap) = (nextGap, gap))
        {
            // The goal moves on by 0.25 units a click, from the portal itself to 4.75 units behind
            // it.
            game.ClickAt(game.Camera!.ToWindow(portal + (click * 0.1f * ahead))!.Value, isHasty: true);
            game.Run(gap);
        }

        // Proves that the portal did ask. Without its popup the check for not leaving would mean
        // nothing.
        Assert.NotNull(game.World.Find<DungeonExitPortalPopup>());
        game.Run(seconds: 3);
        Assert.Null(game.World.Find<DungeonSummaryPopup>());
    }

    [Fact]
    public void Who_steers_past_the_open_portal_by_drags_does_not_leave()
    {
        using HeadlessGame game = Open("trial-cage");
        Vector3 portal = game.World.Find<DungeonExitEncounter>()!.Position;
        PlayerController.Walking!.SetPosition(portal - new Vector3(6, 0, 0));
        game.Run(seconds: 1);
        // The drags all begin where the button to leave will appear, which is the worst place for
        // them.
        Vector2 whereLeaveWillBe = game.WindowSize * new Vector2(0.63f, 0.68f);

        for (int drag = 0; drag < 12; drag++)
            Drag(game, whereLeaveWillBe, new(40, 0), seconds: 1, pause: 0.25f);

        // The pointer really rests on the button in the end, and yet the hero hasn't left.
        Assert.Equal("Positive", game.Pointer.Over?.Name);
        game.Run(seconds: 3);
        Assert.Null(game.World.Find<DungeonSummaryPopup>());
    }

    [Fact]
    public void Short_drags_that_begin_on_somebody_all_steer()
    {
        using var town = new TownVisit(Open("town-veteran"));
        // Aims one unit above the person's position, at the body and not at the ground under it.
        Vector2 place = town.Game.Camera!.ToWindow(town.People.Single(person => person.Object.Name == "Bram").Position + Vector3.UnitY)!.Value;

        for (int drag = 0; drag < 20; drag++)
        {
            Vector3 before = town.Avatar.Position;
            // Turns left and right in turn, so the hero stays near and the person stays under the
            // same pixel.
            Drag(town.Game, place, new(drag % 2 == 0 ? 60 : -60, 0), seconds: 0.5f, pause: 0.2f);
            Assert.NotEqual(before, town.Avatar.Position);
        }
    }

    [Fact]
    public void A_second_Enter_does_not_put_on_what_was_only_bought()
    {
        using HeadlessGame game = Open("town-shop-Weapons");
        int owned = PlayerState.Items.Count;
        game.ClickAt(All<Control>(game).First(control => control.Name.StartsWith("Offer")).MiddleInWindow);
        game.Run(seconds: 1);

        // The first Enter buys. The others come every 0.4 seconds and must not go on to equip the
        // new item.
        for (int press = 0; press < 4; press++)
        {
            game.Strike(Key.Enter, isHasty: true);
            game.Run(seconds: 0.4f);
        }

        Assert.Equal(owned + 1, PlayerState.Items.Count);
        // What was bought last stands at the end of the list.
        Assert.False(Hero.IsItemEquipped(PlayerState.Items[^1]));
    }

    [Theory]
    [InlineData("Sorenza")]
    [InlineData("Bram")]   // who has no quest
    public void Clicks_on_somebody_lead_to_him_and_not_past_him(string name)
    {
        using var town = new TownVisit(Open("town-veteran"));
        Vector3 place = town.People.Single(person => person.Object.Name == name).Position;

        Click(town.Game, town.Game.Camera!.ToWindow(place + Vector3.UnitY)!.Value, times: 5, Hammering);
        town.Game.Run(seconds: 6);

        // Later clicks in the row must not send the hero on to the ground behind the person.
        Assert.InRange(Vector3.Distance(town.Avatar.Position, place), 0, 2);
    }

    [Fact]
    public void Who_is_clicked_again_and_again_is_meant_and_not_the_stall_on_the_way()
    {
        using var town = new TownVisit(Open("town-veteran"));
        EncounterContainer sorenza = town.Container("Quest_Sorenza_040")!;
        town.Avatar.SetPosition(new(-6.5f, 0, 9.5f));
        town.Game.Run(seconds: 1);

        for (int click = 0; !town.Shows<Popup>(); click++)
        {
            // Ends the loop with a failure if no popup has come after 20 clicks.
            Assert.InRange(click, 0, 20);
            // The pixel is worked out anew for each click, since the view may shift while the hero
            // walks.
            town.Game.ClickAt(town.Game.Camera!.ToWindow(sorenza.Position + Vector3.UnitY)!.Value);
            town.Game.Run(Hammering);
        }

        // The loop ends at any popup, so this tells the person's story from the stall's shop.
        Assert.True(town.Shows<StoryPopup>());
    }

    [Fact]
    public void A_double_click_does_not_hurry_the_roll_and_hurrying_does_not_pay_for_another()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening("SkillRollTest-reroll"));
        game.Run(seconds: 0.6f);
        int tokens = Hero.SkillRerollTokens;

        Click(game, game.Scenes.Current.Find<SkillCheckEntry>()!.MiddleInWindow, times: 2, DoubleClick);
        // The roll still waits for a press to hurry it, so neither click of the pair was taken for
        // one.
        Assert.True(game.Pointer.IsPressAwaited, "The roll was hurried.");

        Vector2 whereTheRerollWillBe = game.WindowSize * new Vector2(0.5f, 0.79f);
        // Thirty clicks take 8.7 seconds, long enough for the roll to end and the button to appear
        // under the pointer.
        Click(game, whereTheRerollWillBe, times: 30, Hammering);
        // The pointer is over the button, so the unchanged tokens come from ignored clicks and not
        // from a miss.
        Assert.Equal((tokens, "Reroll"), (Hero.SkillRerollTokens, game.Pointer.Over?.Name));
    }

    [Theory]
    [InlineData("trial-chest", "Abandon", Key.Escape)]
    [InlineData("trial-chest", "Escape", Key.Escape)]
    [InlineData(AvatarSelectionMain.SceneName, "Confirm")]
    [InlineData("town-shop-Weapons", "Refresh")]
    [InlineData("MasteryPopupTest-spells", "Unlock Heal 3")]
    [InlineData("SkillCheckTest-poison", "Positive")]
    public void What_is_lost_for_good_is_never_lost_by_pressing_on_and_on(string scene, string name, Key? opening = null)
    {
        using HeadlessGame game = Open(scene);
        // Makes sure that the escape can be paid for. Otherwise its button would be closed and the
        // case would prove nothing.
        Hero.AddDungeonEscapeTokens(1, "Test");
        if (opening is { } key)
            game.Strike(key);
        Button button = All<Button>(game).Single(button => button.Name == name);
        int presses = 0;
        button.Pressed += _ => presses++;

        game.Pointer.NextPress(game.Scenes.Current.Token).Drop();   // as a page of the intro or the reels do
        // Twenty clicks in a row take 5.7 seconds, so it isn't enough for a button to be deaf for
        // a short while after it appears.
        Click(game, button.MiddleInWindow, times: 20, Hammering);
        // Checks the pointer along with the count, to rule out that something else lay over the
        // button.
        Assert.Equal((0, button), (presses, game.Pointer.Over));

        // After a pause a single click must count, or the button would be protected so well that
        // nobody could use it.
        game.Run(seconds: 0.8f);
        game.ClickAt(button.MiddleInWindow, isHasty: true);
        Assert.Equal(1, presses);
    }

    [Fact]
    public void A_double_click_refreshes_a_shop_once()
    {
        using HeadlessGame game = Open("town-shop-Pets");
        int tokens = Hero.ShopRefreshTokens;

        Click(game, Find(game, "Refresh"), times: 2, DoubleClick);

        Assert.Equal(tokens - 1, Hero.ShopRefreshTokens);
    }

    [Fact]
    public void A_double_click_on_a_tab_of_the_town_does_not_close_it_again()
    {
        using var town = new TownVisit(Open("town-new-hero"));

        // A click on the open tab leads back to the town, so a second click taken at its word
        // would close the log at once.
        Click(town.Game, Find(town.Game, "Quests"), times: 2, DoubleClick);
        town.Game.Run(seconds: 1);

        Assert.True(town.Shows<QuestLog>());
    }

    [Theory]
    [InlineData("InventoryTest")]
    [InlineData("ShopTest")]
    public void A_double_click_on_an_item_chooses_it(string scene)
    {
        using HeadlessGame game = Open(scene);
        // Covers both scenes: a filled and clickable item picture in the inventory, or an offer in
        // the shop.
        Control item = All<Control>(game).First(control =>
            control is InventoryItemImage { Item: not null, IgnoresPointer: false } || control.Name.StartsWith("Offer"));

        Click(game, item.MiddleInWindow, times: 2, DoubleClick);

        Assert.True(item.IsSelected);
    }

    [Fact]
    public void A_double_click_on_a_mastery_shows_its_books()
    {
        using HeadlessGame game = Open("MasteryPopupTest");
        MasteryPopupTitleBar[] bars = [.. All<MasteryPopupTitleBar>(game).Where(bar => bar.IsActive)];
        // Opens the last bar first, so the double click has to change from one open mastery to
        // another.
        game.ClickAt(bars[^1].Header.MiddleInWindow);
        game.Run(seconds: 1);

        Click(game, bars[0].Header.MiddleInWindow, times: 2, DoubleClick);

        Assert.True(bars[0].Expanded);
    }

    [Fact]
    public void A_double_click_does_not_press_the_row_that_moves_under_it()
    {
        using HeadlessGame game = Open("QuestLogTest-slots");
        (int tokens, int slots) = (Hero.QuestSpeedupTokens, Hero.QuestSlotClaimedCount);

        // Speeding a quest up can move another row under the pointer, and the second click must
        // not claim a slot there.
        Click(game, Find(game, "Now"), times: 2, DoubleClick);
        game.Run(seconds: 2);

        Assert.Equal((tokens - 1, slots), (Hero.QuestSpeedupTokens, Hero.QuestSlotClaimedCount));
    }

    [Fact]
    public void A_double_click_on_the_chosen_hero_does_not_send_him_walking()
    {
        using HeadlessGame game = Open(AvatarSelectionMain.SceneName);

        Click(game, Find(game, "Confirm"), times: 2, Hammering);

        // Read after both clicks. If the second one had reached the ground, the hero would move
        // within the next second.
        Vector3 start = PlayerController.Walking!.Position;
        game.Run(seconds: 1);
        Assert.Equal(start, PlayerController.Walking.Position);
    }

    [Fact]
    public void A_click_on_a_hint_presses_what_it_points_at()
    {
        using var town = new TownVisit(Open("town-new-hero"));
        town.Visit(town.Game.World.Find<QuestEncounter>()!);
        town.AnswerAll(Key.Enter);
        town.Game.Run(seconds: 1);

        // Clicks the hint's own text and not the button it points at, so the hint has to pass the
        // press on.
        town.Game.ClickAt(town.Game.World.Find<InstructionTooltip>()!.Label.MiddleInWindow);
        town.Game.Run(seconds: 0.5f);

        Assert.True(town.Shows<QuestLog>());
    }

    static HeadlessGame Open(string scene)
    {
        // Five seconds let the scene load and come to rest, so that its opening doesn't disturb
        // the timing of the test.
        HeadlessGame game = Game.Headless(TestScenes.Opening(scene));
        game.Run(seconds: 5);
        return game;
    }

    /// <summary>
    /// Goes through all canvases of the game, so popups are found along with the screen beneath
    /// them.
    /// </summary>
    static IEnumerable<T> All<T>(Game game) where T : Element => game.Canvases.SelectMany(canvas => canvas.Root.FindAll<T>());

    /// <summary>
    /// Returns the button's place at the time of the call. It doesn't follow a button that moves,
    /// and the double click tests rely on that.
    /// </summary>
    static Vector2 Find(Game game, string name) => All<Button>(game).First(button => button.Name == name).MiddleInWindow;

    /// <summary>
    /// Moves the pointer by a quarter of the way after each of four frames, so the game sees a drag
    /// and not a jump. The pointer is then held for the given seconds and released before the
    /// pause.
    /// </summary>
    static void Drag(HeadlessGame game, Vector2 from, Vector2 way, float seconds, float pause)
    {
        game.Pointer.MoveTo(from);
        game.Pointer.Press();
        for (int step = 0; step < 4; step++)
        {
            game.RunFrame();
            game.Pointer.MoveBy(way / 4);
        }
        game.Run(seconds);
        game.Pointer.Release();
        game.Run(pause);
    }

    /// <summary>
    /// The gap comes before each click but the first, so three clicks at 0.3 seconds take 0.6.
    /// Nothing follows the last click: a caller who needs time to pass must run the game himself.
    /// </summary>
    static void Click(HeadlessGame game, Vector2 pixel, int times, float gap)
    {
        for (int click = 0; click < times; click++)
        {
            game.Run(seconds: click == 0 ? 0 : gap);
            game.ClickAt(pixel, isHasty: true);
        }
    }
}
