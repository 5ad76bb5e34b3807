/*
 * Plays through the town: quest givers and their bubbles, shops, fishing, the tabs, the way out
 * and the waypoints. InTown builds a playthrough with no quest, furnished by one callback and with
 * its hero prepared by another; PlaceBram and Require supply the figures. A test then clicks or
 * walks, answers the popups in the order they come and often ends with AssertFree, to show that
 * the hero is not left stuck. Quest and PlaceBram serve other test classes too, so a change to
 * them reaches further than this class.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Dungeon.Fishing;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Quests;
using Vantor.Interface.Screens.Shops;
using Vantor.Prototypes.Runs;
using Vantor.Tests.App;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class TownTests
{
    internal const string Quest = "Quest_Bram_010";

    /// <summary>
    /// Chest is a unit above the ground at Ahead, so a click on it meets the figure and not the
    /// floor at his feet.
    /// </summary>
    static readonly Vector3 Ahead = new(0, 0, 5), Chest = Ahead + Vector3.UnitY;

    [Fact]
    public void A_click_on_a_quest_giver_walks_up_and_talks_once()
    {
        using Playthrough run = InTown(PlaceBram);
        run.Hero.AddQuestToLog(QuestCollection.GetQuest<QuestRecord>(Quest), false);

        run.ClickOn(Chest);
        run.Game.Run(seconds: 3);
        // Single catches a second popup as well as a missing one.
        Assert.Single(run.Game.World.FindAll<StoryPopup>());
        // He stops well inside the giver's radius of 2. As he stays there after closing the popup,
        // the later check shows that standing near does not start the talk again.
        Assert.InRange(run.DistanceTo(Ahead), 1.2f, 1.4f);
        run.Answer<StoryPopup>(Key.Escape);
        run.Game.Run(seconds: 1);

        Assert.False(run.Shows<StoryPopup>());
        Assert.True(run.Hud.ActionButton.IsActive && run.Hud.SettingsButtonContainer.IsActive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_clicks_on_his_first_quest_giver_has_found_him_met_him_and_begun_his_quest(bool isBesideHimAlready)
    {
        using Playthrough run = InTown(PlaceBram);
        // Listens only once the run is built, so reports from its start do not count.
        var reports = Reports.FromNowOn();
        // Walking up first leaves the click no way to go. The same three steps must be reported in
        // the same order either way.
        if (isBesideHimAlready)
            run.WalkTo(Ahead, () => run.Hud.ActionButton.IsActive);

        run.ClickOn(Chest);
        run.Answer<StoryPopup>(Key.Enter);

        Assert.Equal(
            ["stepName=QuestNPCEncounterFound", "stepName=QuestNPCEncountered", "stepName=QuestStarted"],
            reports.Events.Where(report => report.Name == "TutorialFunnelSteps").Select(report => report.Properties.Split(' ')[0]));
    }

    [Fact]
    public void Who_has_given_his_quest_is_still_walked_up_to()
    {
        using Playthrough run = InTown(PlaceBram);
        run.ClickOn(Chest);
        run.Answer<StoryPopup>(Key.Enter);
        // Goes back to the start so that the second click has a way to lead him.
        run.WalkTo(Vector3.Zero);

        run.ClickOn(Chest);
        run.Game.Run(seconds: 3);

        Assert.InRange(run.DistanceTo(Ahead), 1.2f, 1.4f);
        run.AssertFree();
    }

    [Fact]
    public void A_click_on_his_bubble_does_the_same()
    {
        using Playthrough run = InTown(PlaceBram);
        StoryBubble bubble = run.The<StoryBubble>();
        bubble.Object.LocalPosition += new Vector3(0, 2, 0);   // out of reach of a click on the man himself
        run.Game.Run(seconds: 0.2f);

        // Window Y grows downwards, so this is 15 pixels above the bubble's own point.
        run.Game.ClickAt(run.Game.Camera!.ToWindow(bubble.Position)!.Value - new Vector2(0, 15));

        run.Game.RunUntil(run.Shows<StoryPopup>, atMost: 3);
    }

    [Fact]
    public void So_does_one_on_his_words_where_they_have_stepped_aside_but_none_beside_them()
    {
        using Playthrough run = InTown(PlaceBram);
        StoryBubble bubble = run.The<StoryBubble>();
        // Looks among hidden objects too, so the label is found whether or not the bubble shows
        // its words at that moment.
        Label words = bubble.Object.Find<Label>(hiddenToo: true)!;
        bubble.Object.LocalPosition -= 0.8f * Vector3.UnitY;
        run.Avatar.SetPosition(Ahead + new Vector3(-0.4f, 0, 1.6f));   // behind him, where they would hide the hero
        run.Game.Run(seconds: 1);
        // Aside is where the words are now; usual is at the same height, but in the middle of the
        // canvas, where they would be had they not moved.
        Vector2 aside = words.MiddleInWindow, usual = aside with { X = bubble.Object.Find<Canvas>()!.Root.MiddleInWindow.X };
        // Half the shift to the other side of the usual place. If the words went from X 100 to
        // 160, this asks at 70, which they have left and which must not take clicks.
        Assert.False(bubble.Raycast(usual - ((aside - usual) / 2)));

        run.Game.ClickAt(aside);

        run.Game.RunUntil(run.Shows<StoryPopup>, atMost: 3);
    }

    [Fact]
    public void In_a_dungeon_the_same_click_only_walks()
    {
        // The figure and the click are the same as in town; only the quest, which makes this a
        // dungeon, differs.
        using var run = new Playthrough(PlaceBram, quest: "Quest_Nettie_010");

        run.ClickOn(Chest);
        run.Game.Run(seconds: 3);

        Assert.False(run.Shows<StoryPopup>());
    }

    [Fact]
    public void An_accepted_quest_is_in_the_log()
    {
        using Playthrough run = InTown(PlaceBram);

        run.Use(Ahead);
        run.Answer<StoryPopup>(Key.Enter);

        Assert.Contains(run.Hero.ActiveQuests, quest => quest.id == Quest);
        // With the quest accepted the giver has nothing to offer, so his bubble must be gone.
        Assert.False(run.Shows<StoryBubble>());
        run.AssertFree();
    }

    [Fact]
    public void A_finished_quest_pays_and_brings_on_who_has_waited_for_it()
    {
        // Set by the furnishing callback, which runs inside the constructor, so it is not null
        // when it is read below.
        SceneObject newcomer = null!;
        using Playthrough run = InTown(
            level =>
            {
                PlaceBram(level);
                newcomer = Require(level, requirement => requirement.HideUntilQuestCompleted = Quest);
            },
            hero =>
            {
                hero.AddQuestToLog(QuestCollection.GetQuest<QuestRecord>(Quest), true);
                hero.ActiveQuests.Single(quest => quest.id == Quest).taskCompleted = true;
            });
        // The task is done but not yet handed in, and that does not count as a completed quest.
        Assert.False(newcomer.IsActive);

        run.Use(Ahead);
        run.Answer<StoryPopup>(Key.Enter);
        run.Answer<QuestEndWinPopup>(Key.Enter);

        Assert.True(run.Hero.HasCompletedQuest(Quest) && newcomer.IsActive);
    }

    [Fact]
    public void Coins_are_counted_at_once_and_the_level_up_comes_before_the_victory_can_be_closed()
    {
        using Playthrough run = InTown(level => PlaceBram(level), hero =>
        {
            hero.AddQuestToLog(QuestCollection.GetQuest<QuestRecord>(Quest), true);
            hero.ActiveQuests.Single(quest => quest.id == Quest).taskCompleted = true;
        });
        int coins = run.Hero.Coins;
        run.Use(Ahead);
        // Stops pressing as soon as the coins are credited, so that no further Enter closes the
        // victory.
        run.PressUntil(Key.Enter, () => run.Hero.Coins > coins);

        run.Game.Run(seconds: 0.3f);
        // The bar must show the hero's new total within 0.3 seconds, without waiting for the
        // level-up or the end of the victory.
        Assert.Equal(run.Hero.Coins, run.Hud.Coins);
        run.Game.Run(seconds: 5);
        Assert.True(run.Shows<LevelUpPopup>());
        // The victory is still open below the level-up, but its button is locked. The level-up
        // therefore has to be closed first, as the next lines do.
        Assert.False(run.The<QuestEndWinPopup>().Object.FindAll<Button>().Single(button => button.Name == "Continue").IsInteractable);

        run.PressUntil(Key.Enter, () => !run.Shows<LevelUpPopup>());
        run.Answer<QuestEndWinPopup>(Key.Enter);
    }

    [Fact]
    public void Of_a_group_the_first_is_shown_and_stays_until_it_makes_room()
    {
        SceneObject first = null!, second = null!;
        using Playthrough run = InTown(level =>
        {
            // The first may go during the scene and has a story that sends it away; the second
            // only shares the group, so nothing but the first keeps it hidden.
            first = Require(level, one =>
                (one.MutuallyExclusiveEncounterGroupName, one.AllowHideDuringScene, one.HideAfterStoryCompleted) = ("Well", true, "Event_Cat"));
            second = Require(level, other => other.MutuallyExclusiveEncounterGroupName = "Well");
        });
        // The second one is hidden at this point, and a plain search could leave it out.
        List<EncounterRequirement> all = [.. run.Game.World.FindAll<EncounterRequirement>(hiddenToo: true)];

        EncounterRequirement.Apply(all, run.Hero, allowDisabling: false);
        Assert.Equal((true, false), (first.IsActive, second.IsActive));

        run.Hero.MarkStoryCompleted("Event_Cat");
        // Although disabling is not allowed in general, the first goes now: its story is completed
        // and it has AllowHideDuringScene set. That frees the group for the second.
        EncounterRequirement.Apply(all, run.Hero, allowDisabling: false);
        Assert.Equal((false, true), (first.IsActive, second.IsActive));
    }

    /// <summary>
    /// The limit is 10 and counts as enough; 9 is one short.
    /// </summary>
    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void A_shop_behind_a_trophy_check_opens_for_enough_trophies_and_does_not_open_again_by_itself(int trophies, bool opens)
    {
        using Playthrough run = InTown(
            level => level.Contain("Smithy", Ahead, 2, holder =>
            {
                // The check is added before the shop so that it stands in front of it. When it
                // fails, its own popup appears in place of the shop.
                holder.Add<TrophyCheckEncounter>(check => (check.TrophyRequirement, check.RequirementNotMetPopupName) = (10, "Closed_Smithy"));
                holder.Create(ShopEncounter.Template);
            }),
            hero => hero.AddTrophies(trophies, "Test"));

        // Waits for either popup, since which one comes is what the case decides.
        run.WalkTo(Ahead, () => run.Shows<Shop>() || run.Shows<StoryPopup>());
        Assert.Equal(opens, run.Shows<Shop>());
        run.PressUntil(Key.Escape, () => !run.Shows<Shop>() && !run.Shows<StoryPopup>());

        run.AssertFree();
        Assert.False(run.Shows<Shop>() || run.Shows<StoryPopup>());
    }

    [Fact]
    public void A_shop_stops_a_hero_whom_a_click_has_sent_past_it_and_then_puts_him_out_at_once_facing_as_he_did()
    {
        // The straight way to (0, 0, 7) passes the stall at 1.5 units, inside its radius of 2,
        // while the start is 2.5 away and outside.
        Vector3 stall = new(1.5f, 0, 2);
        using Playthrough run = InTown(level => level.Place(ShopEncounter.Template, stall, 2));

        run.ClickOn(new(0, 0, 7));
        run.Game.RunUntil(run.Shows<Shop>, atMost: 2);
        run.PressUntil(Key.Escape, () => !run.Shows<Shop>());
        // Just long enough for a few frames: the hero must be put out at once, not led out.
        run.Game.Run(seconds: 0.05f);

        Assert.True(run.DistanceTo(stall) > 3 && !run.Avatar.IsKinematic);
        // He was walking along Z and must still look that way, not towards the stall or away from
        // it.
        Assert.InRange(run.Avatar.Object.Forward.Z, 0.95f, 1.001f);
    }

    [Fact]
    public void The_push_out_of_a_shop_does_not_open_its_neighbour()
    {
        // With a radius of 2, near reaches from Z 1 to 5 and far from 6.5 to 10.5, which leaves a
        // gap of 1.5 between them.
        Vector3 near = new(0, 0, 3), far = new(0, 0, 8.5f);
        using Playthrough run = InTown(level =>
        {
            level.Place(ShopEncounter.Template, near, 2);
            level.Place(BookShopEncounter.Template, far, 2);
        });

        // Z 6.6 is just inside the far shop on the side of the near one. A push straight back by
        // more than the gap would land him in the neighbour.
        run.Avatar.SetPosition(far - new Vector3(0, 0, 1.9f));
        run.Game.RunUntil(() => run.Shows<Shop>() || run.Shows<BookShop>());
        Assert.False(run.Shows<Shop>());
        run.Answer<BookShop>(Key.Escape);
        run.Game.Run(seconds: 2);

        Assert.False(run.Shows<Shop>() || run.Shows<BookShop>());
    }

    /// <summary>
    /// The bait goes into the shared PlayerState and not onto the hero handed to the callback,
    /// whose parameter is therefore ignored.
    /// </summary>
    [Fact]
    public void After_fishing_the_hero_walks_again()
    {
        using Playthrough run = InTown(
            level => level.Place(FishingEncounter.Template, Ahead, 1),
            _ => PlayerState.DebugBag.Baits[BaitRecord.FromCSV()[0]] = 1);

        run.ClickOn(Chest);
        run.Answer<FishingPopup>(Key.Escape);
        run.Game.Run(seconds: 2);

        Assert.True(run.DistanceTo(Ahead) > 1 && run.Hud.CityBottomBar!.Object.IsActive);
        run.AssertFree();
    }

    [Fact]
    public void A_hero_who_has_walked_away_from_the_water_stays_where_he_is()
    {
        using Playthrough run = InTown(
            level => level.Place(FishingEncounter.Template, Ahead, 2),
            _ => PlayerState.DebugBag.Baits[BaitRecord.FromCSV()[0]] = 1);
        run.WalkInto<FishingPopup>(Ahead);

        run.Answer<FishingPopup>(Key.Escape);
        run.Game.Run(seconds: 2);

        // The radius of the water plus the push. Two seconds later he must still be there, neither
        // drawn back nor walking on.
        Assert.Equal(2 + PlayerTweakable.Instance.EscapeDistance, run.DistanceTo(Ahead), tolerance: 0.1f);
    }

    [Fact]
    public void A_stall_with_a_front_puts_the_hero_out_there_and_turns_him_towards_it()
    {
        using Playthrough run = InTown(level =>
            level.Contain("Smithy", Ahead, 2, holder => holder.Create(ShopEncounter.Template), turn: 90).SetForceEscapeDirection(true));
        run.WalkInto<Shop>(Ahead);

        run.Answer<Shop>(Key.Escape);

        // The turn by 90 degrees points the stall's front from Z to X, so he comes out on that
        // side. The distance is read from the settings and follows when they are tuned.
        Assert.InRange(run.DistanceTo(Ahead + (Vector3.UnitX * (2 + PlayerTweakable.Instance.EscapeDistance))), 0, 0.1f);
        // He stands at positive X, so looking along negative X faces the stall.
        Assert.InRange(run.Avatar.Object.Forward.X, -1.01f, -0.99f);
    }

    [Fact]
    public void Tabs_replace_each_other_and_the_town_tab_frees_the_hero()
    {
        using Playthrough run = InTown(PlaceBram);
        // The action button has to be visible first, or its absence under the tab would prove
        // nothing.
        run.WalkTo(Ahead, () => run.Hud.ActionButton.IsActive);

        run.PressUntil(Key.H, run.Shows<HeroPopup>);
        run.PressUntil(Key.K, run.Shows<MasteryPopup>);
        run.Game.Run(seconds: 1);
        Assert.False(run.Shows<HeroPopup>());
        Assert.False(run.Hud.SettingsButtonContainer.IsActive || run.Hud.ActionButton.IsActive || run.Hud.MapButton.IsActive);
        run.PressUntil(Key.T, () => !run.Shows<MasteryPopup>());

        run.AssertFree();
    }

    [Fact]
    public void The_way_out_of_town_opens_the_quest_log()
    {
        using Playthrough run = InTown(level => level.Contain("Road", Ahead, 2, holder => holder.Add<QuestEntryEncounter>()));

        run.WalkInto<QuestLog>(Ahead);
        run.PressUntil(Key.T, () => !run.Shows<QuestLog>());

        run.AssertFree();
        // Closing the log by the town key must also move the bar's selection back.
        Assert.Equal(BottomBar.Selection.Town, run.Hud.CityBottomBar!.CurrentSelection);
    }

    [Fact]
    public void A_waypoint_with_a_name_is_remembered_and_the_map_leads_back_to_it()
    {
        using Playthrough run = InTown(level =>
            level.Place(TeleportWaypointEncounter.TemplateFor("waypoint"), Ahead, 1, waypoint => waypoint.NameForPersistence = "Square"));
        run.WalkTo(Ahead);
        // Thirteen units away from the waypoint, so only the map can bring him back there at once.
        run.WalkTo(new(0, 0, -8));

        run.TeleportTo(Ahead);

        Assert.True(run.Hero.IsTeleportWaypointUnlocked("Square"));
        run.AssertFree();
    }

    /// <summary>
    /// A null quest is what puts the playthrough in town.
    /// </summary>
    static Playthrough InTown(Action<HandMadeLevel> furnish, Action<CharacterData>? prepare = null) => new(furnish, quest: null, prepare);

    /// <summary>
    /// This overload has the shape of a furnishing callback, so its name can be passed to InTown
    /// directly.
    /// </summary>
    static void PlaceBram(HandMadeLevel level) => PlaceBram(level, Ahead);

    internal static void PlaceBram(HandMadeLevel level, Vector3 post) => level.Place(QuestEncounter.TemplateFor("person_bram"), post, 2, bram =>
    {
        (bram.QuestId, bram.QuestStartStory) = (Quest, ["Quest_Bram_010_Start"]);
        (bram.QuestProgressStory, bram.CompleteQuestStory) = ("Bram_Waiting", "Quest_Bram_010_End");
    });

    /// <summary>
    /// Returns the object and not the requirement, because whether it is active is what the tests
    /// look at.
    /// </summary>
    static SceneObject Require(HandMadeLevel level, Action<EncounterRequirement> configure) => level.Scene.Child("Somebody").Add(configure).Object;
}
