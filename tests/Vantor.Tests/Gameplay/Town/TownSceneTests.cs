/*
 * Checks the town as a whole: which stalls, people, small events and sounds it holds at a given
 * point of the story, and whether the hero can reach them and get away again. TownVisit.At starts
 * the town at a quest, Visit takes the hero to a place and AnswerAll goes through the dialogs with
 * one key. ComeHome enters the town again, so a test that changes the hero's progress calls it
 * before looking for the result. Some tests need no walk and only compare the plan with the
 * walkable mesh and the landscape.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Sight;
using Vantor.Gameplay.Town;
using Vantor.Gameplay.Town.Plan;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Dungeon.Fishing;
using Vantor.Interface.Dungeon.Map;
using Vantor.Interface.Screens.Quests;
using Vantor.Interface.Screens.Shops;

namespace Vantor.Tests.Gameplay.Town;

public sealed class TownSceneTests
{
    /// <summary>
    /// Points in the story, named by the quest that comes next. They have to be constants, since
    /// attributes and an 'is' pattern use them.
    /// </summary>
    const string First = "Quest_Bram_010", BeforeTheBellIsStill = "Quest_Bram_030", BeforeTheWedding = "Quest_Bram_040_BossArena",
        AfterTheWedding = "Quest_Nettie_050";

    /// <summary>
    /// Closed and open stalls add up to four in each row.
    /// </summary>
    [Theory]
    [InlineData("Quest_Bram_010", 4, 0)]
    [InlineData("Quest_Nettie_010", 3, 1)]
    [InlineData("Quest_Pell_010", 0, 4)]
    public void Closed_stalls_are_boarded_up_and_open_ones_show_their_signs(string nextQuest, int closed, int open)
    {
        using var town = TownVisit.At(nextQuest);

        Assert.Equal(closed, town.Game.World.FindAll<ModelView>().Count(view => view.Model == "stall_boards"));
        Assert.Equal(open, town.Game.World.FindAll<EncounterRequirement>().Count(rule => rule.Object.Name == "Shop sign"));
    }

    [Fact]
    public void The_evening_is_heard_everywhere_and_the_river_at_its_bank_and_neither_doubles_on_the_next_visit()
    {
        using var town = TownVisit.At("Quest_Bram_010");
        town.Game.Run(seconds: 1);
        // The second visit is the point of the test: loops left over from the first would now play
        // beside the new ones.
        town.ComeHome();
        town.Game.Run(seconds: 2);
        Assert.Equal(1, VolumeOf("town_evening"));
        // Away from the bank the river may be faint but not silent by rule, so only an upper limit
        // is set.
        Assert.InRange(VolumeOf("river"), 0, 0.2f);

        town.Avatar.SetPosition(TownPlan.Instance.Jetty.Position);
        town.Game.Run(seconds: 0.2f);
        Assert.Equal(1, VolumeOf("river"));

        // Single throws if two loops carry the same name, which is how a doubled sound is caught.
        float VolumeOf(string name) => town.Game.Sounds.VolumeOf(town.Game.World.FindAll<SoundLoop>().Single(loop => loop.Sound.Name == name).Sound);
    }

    [Fact]
    public void The_map_shows_the_jetty_and_whoever_has_news()
    {
        using var town = TownVisit.At("Quest_Pell_010");

        town.Game.Strike(Key.M);
        town.Game.Run(seconds: 1);

        MapIcon[] icons = [.. town.Game.World.Find<MapUI>()!.Chart.FindAll<MapIconContainer>().Select(plate => plate.Icon)];
        Assert.Contains(icons, icon => icon.Sprites[0].Contains("fishing_rod"));
        // Both calls to Single matter: one person has news and one quest icon is drawn, and the
        // icon stands exactly where that person does.
        Assert.Equal(town.People.Single(person => person.HasNews).Position, icons.Single(icon => icon.Sprites[0].Contains("quest")).Place);
    }

    [Fact]
    public void The_map_is_painted_to_scale_and_shows_a_lock_on_each_closed_stall()
    {
        using var town = TownVisit.At("Quest_Nettie_010");

        town.Game.Strike(Key.M);
        town.Game.Run(seconds: 1);

        MapChart chart = town.Game.World.Find<MapUI>()!.Chart;
        // Three locks, because three of the four stalls are still boarded up at this quest.
        Assert.Equal(3, chart.FindAll<MapIconContainer>().Count(plate => plate.Icon.Sprites[0].Contains("lock")));
        Picture sheet = chart.FindAll<Picture>().Single(picture => picture.Name == "Sketch");
        Bitmap painted = town.Game.Assets.Decode(town.Game.Assets.FindPicture(sheet.Image!)!, Bitmap.Read);
        // Comparing width to height shows that the sheet is not stretched, whatever the resolution
        // of the painted file.
        Assert.Equal((float)painted.Width / painted.Height, sheet.Size.X / sheet.Size.Y, 0.01f);
    }

    [Fact]
    public void The_whole_chain_can_be_taken_and_handed_in_on_foot()
    {
        using var town = TownVisit.At(First);
        town.Game.Step = 1f / 30;

        foreach (TownQuest link in TownQuest.Chain)
        {
            // Exactly one giver may stand in the town at a time, and it must be the one for this
            // link; two at once would break the order of the chain.
            QuestEncounter giver = Assert.Single(town.Game.World.FindAll<QuestEncounter>());
            Assert.Equal(link.Quest, giver.QuestId);
            town.Visit(giver);
            town.AnswerAll(Key.Enter);
            // The task itself is played elsewhere, so it is simply marked as done.
            giver.ProgressOf(town.Hero)!.taskCompleted = true;
            town.ComeHome();
            // The giver is looked up again, because coming home builds the town anew and the
            // earlier object belongs to the last visit.
            town.Visit(town.Game.World.Find<QuestEncounter>()!);
            town.AnswerAll(Key.Enter);
            Assert.True(town.Hero.HasCompletedQuest(link.Quest), link.Quest);
        }

        Assert.False(town.Shows<QuestEncounter>());
    }

    [Fact]
    public void A_newcomer_sees_each_of_his_first_givers_from_where_he_has_talked_to_the_one_before()
    {
        using var town = TownVisit.At(First);
        // Leaves out 100 pixels at either side, 250 at the top and 200 at the bottom, so a giver
        // at the very edge of the window does not count as seen.
        var view = new Area(new(100, 250), town.Game.WindowSize - new Vector2(100, 200));

        foreach (TownQuest link in TownQuest.Chain.Take(3))
        {
            QuestEncounter giver = town.Game.World.Find<QuestEncounter>()!;
            Assert.True(view.Contains(town.Game.Camera!.ToWindow(giver.Position)!.Value), link.Quest);
            // Taking and finishing the quest without a walk leaves the hero where he was; he then
            // hands it in on foot. Without a ComeHome in the loop, the next giver is looked for
            // from beside this one.
            town.Hero.AddQuestToLog(QuestCollection.GetQuest<QuestRecord>(link.Quest), true);
            giver.ProgressOf(town.Hero)!.taskCompleted = true;
            town.Visit(giver);
            town.AnswerAll(Key.Enter);
            town.Game.Run(seconds: 3);
        }
    }

    [Fact]
    public void No_way_between_the_square_its_people_and_the_road_leads_past_a_counter()
    {
        using var town = TownVisit.At(First);
        TownPlan plan = TownPlan.Instance;
        Spot[] places = [plan.Start, plan.RoadOut, plan.Jetty, .. plan.People, .. plan.Shops];
        // One path object serves each pair in turn, so Passes has to be done with its points
        // before the next pair is tried.
        var way = new WalkPath();

        // Tries each start that is not a shop with each goal. The stall that is the goal itself is
        // left out, since the hero is meant to come near it.
        var caught = from start in places.Except(plan.Shops)
                     from goal in places
                     from stall in plan.Shops
                     where stall != goal && Passes(start, goal, stall)
                     select $"{stall.Kind} between {start.X}, {start.Y} and {goal.X}, {goal.Y}";

        Assert.Empty(caught);

        bool Passes(Spot start, Spot goal, Stall stall)
        {
            float before = start == plan.RoadOut ? 2 * TownScene.Reach : TownScene.Reach;   // where he stands when he is done there
            // Moves the start towards the middle of the town by at most that distance: a place 10
            // metres out with 2 metres to go becomes 8 metres out. A place nearer than that starts
            // from the middle.
            Vector3 from = start.Position - start.Position.Flat().AtMost(before).Raised();
            // The way ends up to 1.3 metres short of the goal, on the side the hero comes from.
            town.Mesh.FindPath(from, goal.Position + (from - goal.Position).Flat().AtMost(1.3f).Raised(), way);
            // Looks at 51 points on each leg, both ends included, so a leg of 5 metres is tested
            // every 10 centimetres. One point within reach of the counter is enough to be caught.
            return way.Points.Zip(way.Points.Skip(1)).Any(leg => Enumerable.Range(0, 51)
                .Any(step => Vector3.Distance(Vector3.Lerp(leg.First, leg.Second, step / 50f), stall.Position) < TownScene.Reach));
        }
    }

    [Fact]
    public void The_map_opens_and_closes()
    {
        using var town = TownVisit.At(First);

        town.Game.Strike(Key.M);
        town.Game.Run(seconds: 1);

        Assert.True(town.Shows<MapUI>());
        town.AnswerAll(Key.M);
    }

    [Fact]
    public void A_told_story_and_the_lesson_of_the_map_are_saved_at_once()
    {
        using var town = TownVisit.At(First);
        // Loads the hero from the saved preferences. Repeated after each step, it drops whatever
        // was not saved by then, so the final checks see only what was written.
        PlayerState.InitialiseWithPlayerPrefs("hero");
        town.ComeHome();

        town.Visit(town.Container("Event_Cat")!);
        town.AnswerAll(Key.Enter);
        PlayerState.InitialiseWithPlayerPrefs("hero");
        town.ComeHome();
        town.Game.Strike(Key.M);
        // No time passes between the key and the reload, so the lesson must be saved as the map
        // opens, not when it is closed.
        PlayerState.InitialiseWithPlayerPrefs("hero");

        Assert.True(town.Hero.HasCompletedStory("Event_Cat"));
        Assert.True(town.Hero.IsTutorialStepCompleted(TutorialInstructionStep.Map));
    }

    [Fact]
    public void A_giver_stays_when_the_trophies_for_his_quest_are_lost_again()
    {
        // With 34 trophies the quest is just on offer. Taking it and then losing one leaves 33,
        // too few for a new offer, so the giver can only be there because the quest is in the log.
        using var town = TownVisit.At("Quest_Nettie_020", trophies: 34);
        town.Visit(town.Game.World.Find<QuestEncounter>()!);
        town.AnswerAll(Key.Enter);

        town.Hero.AddTrophies(-1, "QuestLost");
        town.ComeHome();

        Assert.True(town.Shows<QuestEncounter>());
    }

    /// <summary>
    /// The two rows sit on either side of the limit: 33 is one too few and 34 is enough.
    /// </summary>
    [Theory]
    [InlineData(33, false)]
    [InlineData(34, true)]
    public void A_quest_waits_for_its_trophies(int trophies, bool isOffered)
    {
        using var town = TownVisit.At("Quest_Nettie_020", trophies);

        Assert.Equal(isOffered, town.Shows<QuestEncounter>());
    }

    [Theory]
    [InlineData("Weapons shop", First, "Quest_Nettie_010", typeof(Shop))]
    [InlineData("Books shop", "Quest_Nettie_010", "Quest_Sorenza_010", typeof(BookShop))]
    [InlineData("Bait shop", "Quest_Fisherman_010", "Quest_Pell_010", typeof(BaitShop))]
    [InlineData("Pets shop", "Quest_Fisherman_010", "Quest_Pell_010", typeof(PetShop))]
    public void A_shop_is_closed_until_its_quest_is_handed_in(string shop, string closedAt, string openAt, Type screen)
    {
        // Visits the shop twice, each time in a fresh town: before its quest is handed in a story
        // answers instead, afterwards the shop itself opens. Books, for example, is closed at
        // Quest_Nettie_010 and open at Quest_Sorenza_010.
        foreach ((string quest, Type shown) in new[] { (closedAt, typeof(StoryPopup)), (openAt, screen) })
        {
            using var town = TownVisit.At(quest);

            town.Visit(town.Container(shop)!);

            Assert.IsType(shown, town.Game.World.Find<Vantor.Interface.Kit.Popup>());
            town.AnswerAll(Key.Escape);
            // The hero still stands close by after closing the screen, so a second passes to see
            // that it does not come back.
            town.Game.Run(seconds: 1);
            Assert.True(town.IsFree, "It has opened again.");
        }
    }

    /// <summary>
    /// The coordinates put the hero in the nook before the visit starts; the first row, for
    /// instance, is about 10.2 metres from the middle of the town.
    /// </summary>
    [Theory]
    [InlineData("Road out", -6.5f, 7.9f)]
    [InlineData("Books shop", -0.1f, 10.9f)]
    [InlineData("Weapons shop", -0.1f, 10.9f)]
    [InlineData("Pets shop", 13.1f, 0.1f)]
    public void A_hero_who_comes_out_of_a_nook_is_not_put_back_into_it(string name, float x, float z)
    {
        using var town = TownVisit.At(First);
        EncounterContainer place = town.Container(name)!;
        town.Avatar.SetPosition(new(x, 0, z));
        town.Game.World.Find<Vantor.Gameplay.Avatars.CameraController>()!.Snap();

        town.Visit(place);
        town.AnswerAll(Key.Escape);
        town.Game.Run(seconds: 2);

        Assert.True(town.IsFree);
        // Distance from the middle tells where he ended up: nearer than the place itself means
        // that he was let out towards the square and not back into the nook.
        Assert.True(town.Avatar.Position.Length() < place.Position.Length(), $"He is at {town.Avatar.Position}.");
    }

    [Fact]
    public void The_quest_log_brings_the_hero_to_every_giver_and_leaves_him_free()
    {
        using var town = TownVisit.At(First);

        foreach (TownQuest link in TownQuest.Chain.Take(9))   // all eight people are among the first nine
        {
            town.ComeHome();
            town.Hero.AddQuestToLog(QuestCollection.GetQuest<QuestRecord>(link.Quest), true);
            // Only a finished quest can be handed in, so the task is marked as done before the log
            // is opened.
            town.Hero.ActiveQuests.Single(entry => entry.id == link.Quest).taskCompleted = true;

            town.Game.Strike(Key.J);
            town.Game.Run(seconds: 1.5f);
            town.Game.Click("Hand in");
            town.Game.RunUntil(town.Shows<StoryPopup>);
            town.AnswerAll(Key.Enter);
            town.Game.Run(seconds: 1);

            Assert.True(town.Hero.HasCompletedQuest(link.Quest) && town.IsFree, link.Quest);
            // He must stand on ground connected with the start. Being free of dialogs is not
            // enough if he was put down where no way leads out.
            Assert.NotNull(town.Mesh.FindNearest(town.Avatar.Position, within: 0.1f, reachableFrom: TownPlan.Instance.Start.Position));
        }
    }

    [Fact]
    public void The_portal_opens_the_quest_log()
    {
        using var town = TownVisit.At(First);

        town.Visit(town.Container("Road out")!);

        Assert.True(town.Shows<QuestLog>());
    }

    [Fact]
    public void One_fishes_from_the_jetty_once_ebb_has_his_rod_back()
    {
        using var town = TownVisit.At("Quest_Fisherman_010");
        // The spot must be missing first, or its presence later would prove nothing about the
        // quest.
        Assert.Null(town.Container("Fishing spot"));
        town.Hero.CompletedQuests.Add("Quest_Fisherman_010");
        PlayerState.DebugBag.Baits[BaitRecord.FromCSV()[0]] = 3;
        town.ComeHome();

        town.Visit(town.Container("Fishing spot")!);

        Assert.True(town.Shows<FishingPopup>());
        town.AnswerAll(Key.Escape);
        town.Game.Run(seconds: 3);
        Assert.True(town.IsFree);
        // Outside the range of the spot he cannot set it off again, so leaving the popup must also
        // have moved him away from it.
        Assert.False(town.Container("Fishing spot")!.IsInAggroRange(town.Avatar.Position));
    }

    /// <summary>
    /// The names are compared in order, so a row lists the events as the town holds them and not
    /// just which ones there are.
    /// </summary>
    [Theory]
    [InlineData(First, "Cat")]
    [InlineData("Quest_Loam_010", "Cat Bucket Hatch Well")]
    [InlineData(BeforeTheBellIsStill, "Cat Bucket Hatch Statue Well Lady")]
    [InlineData(BeforeTheWedding, "Cat Bucket Hatch Statue Well")]
    [InlineData(AfterTheWedding, "Cat Bucket Statue Well Toast")]
    public void Small_events_come_and_go_with_the_story_and_can_be_heard(string quest, string events)
    {
        using var town = TownVisit.At(quest);
        StoryEncounter[] stories = [.. town.Game.World.FindAll<StoryEncounter>()];
        Assert.Equal(events.Split(' ').Select(name => $"Event_{name}"), stories.Select(story => story.Name));

        // Repeatable stories are skipped, as are those whose flag is not set, because a null is
        // not equal to true.
        foreach (StoryEncounter story in stories.Where(story => StoryRecord.FromCSV(story.Name).IsOneTimeStory == true))
        {
            town.Visit(story);
            town.AnswerAll(Key.Enter);
            Assert.True(town.Hero.HasCompletedStory(story.Name), story.Name);
        }

        town.ComeHome();
        Assert.Null(town.Container("Event_Cat"));
        // The rain at the well is missing from the rows above, so it only turns up after the
        // stories have been told, and only at these two points of the story.
        Assert.Equal(quest is BeforeTheBellIsStill or BeforeTheWedding, town.Container("Event_Well_Rain") != null);
    }

    [Theory]
    [InlineData(First)]
    [InlineData(BeforeTheWedding)]
    [InlineData(AfterTheWedding)]
    public void Nothing_that_the_story_brings_stands_in_anybodys_way(string quest)
    {
        using var town = TownVisit.At(quest);
        TownPlan plan = TownPlan.Instance;

        // Covers each person's own place and each stop on his round, together with the first
        // start: ground connected with the square must lie within 0.3 metres.
        Assert.All(plan.People.SelectMany(person => person.Round.Append(person)).Append(plan.FirstStart), spot =>
            Assert.NotNull(town.Mesh.FindNearest(spot.Position, within: 0.3f, reachableFrom: plan.Start.Position)));
        // A container need not be reached itself, only its range, with 0.3 metres to spare: for a
        // range of 2 there must be ground within 1.7.
        Assert.All(town.Game.World.FindAll<EncounterContainer>(), container =>
            Assert.NotNull(town.Mesh.FindNearest(container.Position, container.AggroRange - 0.3f, reachableFrom: plan.Start.Position)));
    }

    [Fact]
    public void Even_the_widest_window_shows_no_edge_of_the_world()
    {
        using var town = TownVisit.At(First);
        town.Game.WindowSize = new(2560, 1080);
        Vector2[] window = [new(0, 0), new(2560, 0), new(0, 1080), new(2560, 1080)];
        // The window's corners on the ground, taken relative to the hero, can be added to any
        // place he might stand on.
        Vector2[] view = [.. window.Select(pixel => (town.Game.Camera!.ToGround(pixel)!.Value - town.Avatar.Position).Flat())];
        const float LookAhead = 3;

        // A box that holds the corners of a polygon holds all of it, so testing the mesh corners
        // covers each place he can walk to. The landscape is shrunk by 3 metres first, which
        // leaves that much room beyond the view.
        Assert.All(town.Mesh.Polygons.SelectMany(corners => corners), place =>
            Assert.All(view, corner => Assert.True(Landscape.Extent.Grow(-LookAhead).Contains(Spot.ToSeen(place + corner)), $"At {place}")));
    }
}
