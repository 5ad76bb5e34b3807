/*
 * Plays the endings of a dungeon run and checks what the hero keeps, which prompts appear and
 * where he ends up. Furnish builds a small level with coins, a caged pet and an exit that opens
 * once the pet is saved, and FreeTiger fulfils that condition. Other tests build their own level
 * or use the complete trial crypt. A Playthrough drives the hero, while PlayerState holds what he
 * owns and is read directly. The test about a killed game starts two games one after the other on
 * the same save folder, so the first must be disposed before the second begins.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Triggers;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Popups;
using Vantor.Prototypes;
using Vantor.Prototypes.Runs;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class EndingTests : IDisposable
{
    static readonly Vector3 Coins = new(0, 0, 3), Cage = new(-6, 0, 3), Portal = new(6, 0, 6);

    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so the won and the lost case
    /// save into separate folders, and Dispose removes each folder after its case.
    /// </summary>
    readonly DirectoryInfo _saves = Directory.CreateTempSubdirectory();

    /// <summary>The real start, which loads the hero from a folder and closes a run that was left open, but no first scene.</summary>
    GameSetup Saving => TestScenes.Setup with { DataFolder = _saves.FullName, Start = [_ => PlayerState.InitialiseWithPlayerPrefs("test")] };

    public void Dispose() => _saves.Delete(recursive: true);

    /// <summary>
    /// The run stops as soon as the summary appears and nobody answers it, so whatever the second
    /// game finds must have been saved by then. The won case leaves through the portal, the lost
    /// one gives up, although the pet has been freed in both.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_is_killed_on_the_summary_has_lost_nothing(bool isWon)
    {
        (int Coins, int Items, int Pets, int Trophies) owned;
        // The hero gets 30 trophies beforehand, so that the comparison of trophies has something
        // to lose. The block ends the first game before the next one opens the same folder.
        using (var run = new Playthrough(Furnish, TrialCrypt.Quest, hero => hero.AddTrophies(30, "Test"), Saving))
        {
            int coins = run.Hero.Coins;
            run.WalkTo(Coins);
            FreeTiger(run);
            if (isWon)
            {
                run.WalkInto<DungeonExitPortalPopup>(Portal);
                run.Answer<DungeonExitPortalPopup>(Key.Enter);
            }
            else
            {
                run.Escape();
            }
            run.Game.RunUntil(run.Shows<DungeonSummaryPopup>);
            owned = Owned();
            // The pile holds exactly 25 coins, so a hero who began with 100 must own at least 125.
            // The upper end is open because this test doesn't fix what else the ending may pay.
            Assert.InRange(owned.Coins, coins + 25, int.MaxValue);
            // A freed pet belongs to the hero after a win; after giving up he has none.
            Assert.Equal(isWon ? 1 : 0, owned.Pets);
        }

        using HeadlessGame next = Game.Headless(Saving);

        // Owned now reads the state that the second game has loaded, so equality means that
        // nothing was lost and nothing was credited twice.
        Assert.Equal(owned, Owned());
        Assert.Equal(isWon, PlayerState.CharacterData.ActiveQuests.Single(quest => quest.id == TrialCrypt.Quest).taskCompleted);

        static (int, int, int, int) Owned() =>
            (PlayerState.CharacterData.Coins, PlayerState.Items.Count, PlayerState.Pets.Count, PlayerState.CharacterData.Trophies);
    }

    [Fact]
    public void A_hero_who_is_leaving_has_no_more_buttons()
    {
        using var run = new Playthrough(Furnish, TrialCrypt.Quest);

        run.Escape();
        // The quest is cleared before the summary is awaited, and the check comes one frame later,
        // so it covers the moment when the hero is on his way out and Escape must no longer have a
        // control.
        run.Game.RunUntil(() => run.Hero.CurrentDungeonQuest is null);
        run.Game.RunFrame();
        Assert.Null(run.Game.Keyboard.ControlOf(Key.Escape));
    }

    [Fact]
    public void A_freed_pet_is_out_of_its_cage_within_a_second()
    {
        using var run = new Playthrough(Furnish, TrialCrypt.Quest);

        // The time is counted from the answer to the popup. After 0.4 seconds the pet must be more
        // than 0.9 from the middle of the cage.
        FreeTiger(run);
        run.Game.Run(seconds: 0.4f);

        Assert.True(Vector3.Distance(run.The<PetController>().Position, Cage) > 0.9f);
    }

    [Fact]
    public void The_portal_refuses_until_the_task_is_done_and_lets_the_hero_think_again()
    {
        using var run = new Playthrough(Furnish, TrialCrypt.Quest);

        // The pet is still caged, so using the portal brings up a story popup instead of the exit
        // popup. The refusal still counts as finding the exit and activates its waypoint.
        run.Use(Portal);
        run.Answer<StoryPopup>(Key.Escape);
        Assert.True(run.Stats.DungeonExitFound && run.The<DungeonExitEncounter>().WaypointActivated && run.Shows<ProximityInfo>());

        FreeTiger(run);
        // The hint that was visible after the refusal must go once the pet is saved, before the
        // hero returns to the portal.
        Assert.False(run.Shows<ProximityInfo>());
        run.WalkInto<DungeonExitPortalPopup>(Portal);
        run.Answer<DungeonExitPortalPopup>(Key.Escape);

        // Declining has to leave the hero more than 3 away from the portal and with his task still
        // on display.
        Assert.True(run.DistanceTo(Portal) > 3 && run.Hud.TaskContainer.IsActive);
        run.AssertFree();
    }

    [Fact]
    public void Space_that_is_hammered_into_the_portal_hurries_its_words_and_does_not_leave()
    {
        // Without a condition the exit is open from the start, so no task has to be done first.
        using var run = new Playthrough(level => level.PlaceExit(Portal));
        run.WalkInto<DungeonExitPortalPopup>(Portal);

        // Ten hasty strikes spread over two seconds must leave the popup open. The same key given
        // as a proper answer afterwards does leave, so the difference lies in the haste and not in
        // the key.
        for (int i = 0; i < 10; i++)
        {
            run.Game.Run(seconds: 0.2f);
            run.Game.Strike(Key.Space, isHasty: true);
        }
        Assert.True(run.Shows<DungeonExitPortalPopup>());

        run.Answer<DungeonExitPortalPopup>(Key.Space);
        run.Game.RunUntil(run.Shows<DungeonSummaryPopup>);
    }

    [Fact]
    public void An_open_portal_that_the_hero_has_teleported_to_waits_for_the_button()
    {
        // The active waypoint lies 2.2 from the portal. Arriving there by teleport must not open
        // the popup, even after three seconds, but E must.
        Vector3 beside = Portal - new Vector3(2.2f, 0, 0);
        using var run = new Playthrough(level =>
        {
            level.PlaceExit(Portal);
            level.Place(TeleportWaypointEncounter.TemplateFor("waypoint"), beside, 1).Setup(active: true);
        });

        run.TeleportTo(beside);
        run.Game.Run(seconds: 3);

        Assert.False(run.Shows<DungeonExitPortalPopup>());
        run.PressUntil(Key.E, run.Shows<DungeonExitPortalPopup>);
    }

    [Fact]
    public void A_task_that_is_done_at_once_replaces_the_banner_that_has_set_it()
    {
        using var run = new Playthrough(level => level.PlaceExit(Portal));
        Assert.True(run.Shows<LevelBanner>());

        // The hero is set down 2.5 from the portal instead of walking, so the second banner comes
        // while the first is still showing. Assert.Single then proves that the old one was
        // replaced and not merely covered.
        run.Avatar.SetPosition(Portal - new Vector3(2.5f, 0, 0));
        run.Game.Run(seconds: 0.2f);

        Assert.Equal(LevelBanner.TaskCompleteTemplate.Name, Assert.Single(run.Game.World.FindAll<LevelBanner>()).Object.Name);
    }

    [Fact]
    public void A_quest_for_things_counts_them()
    {
        using var run = new Playthrough(
            level =>
            {
                // The invitations lie at 3, 6 and 9 along one line. Walking to 6 collects two,
                // which gives 2/3 and a closed exit; the third at 9 opens it.
                for (int i = 1; i <= 3; i++)
                    level.Place(ItemEncounter.TemplateFor("paper"), new(0, 0, 3 * i), 1, item => item.FromSpec(new("Invitation")));
                level.PlaceExit(Portal, "Check_Invitation_3");
            },
            quest: "Quest_Sorenza_010");

        run.WalkTo(new(0, 0, 6));
        Assert.Equal(("2/3", false), (run.Hud.TaskLabel.Text, run.The<DungeonExitEncounter>().IsAvailable));
        run.WalkTo(new(0, 0, 9));

        Assert.True(run.The<DungeonExitEncounter>().IsAvailable);
    }

    [Fact]
    public void The_whole_trial_crypt_can_be_played_to_the_town()
    {
        using var run = new Playthrough(TrialCrypt.Furnish, TrialCrypt.Quest);

        // The stops are an ordered route through the crypt to the cage and then to the exit. A
        // change to the layout of the crypt can make them unreachable.
        run.WalkTo(new(7, 0, -4));
        run.WalkTo(new(8, 0, 0));
        run.WalkTo(new(14.5f, 0, 0));
        run.WalkTo(new(0, 0, 0));
        run.WalkTo(new(-3, 0, 8));
        run.WalkTo(new(0, 0, 9));
        run.WalkTo(new(0, 0, 17));
        run.WalkInto<PetFoundPopup>(new(-5, 0, 19));
        run.Answer<PetFoundPopup>(Key.Enter);
        run.WalkInto<DungeonExitPortalPopup>(new(0, 0, 24));
        run.Answer<DungeonExitPortalPopup>(Key.Enter);
        // The broken decoration and the opened door are checked before the town is loaded, while
        // the dungeon scene still holds them.
        Assert.False(run.The<BreakableDecoration>().Object.Get<Body>()!.IsEnabled);
        Assert.Equal("Opened", run.The<DecorativeDoor>().Object.Find<Animator>()!.State);
        run.PressUntil(Key.Enter, () => run.IsInTown);
        run.Game.Run(seconds: 1);

        Assert.Equal(PetType.Tiger, Assert.Single(PlayerState.Pets).Type);
        Assert.Equal("Music_City", run.Game.Sounds.Music);
    }

    /// <summary>
    /// Minimum and maximum are both 25, so that the coins from the pile are known exactly. The exit
    /// depends on the pet alone; the coins are optional.
    /// </summary>
    static void Furnish(HandMadeLevel level)
    {
        level.Place(ResourceEncounter.TemplateFor("pile_big"), Coins, 1, pile =>
            pile.FromSpec(new(MinCoin: 25, MaxCoin: 25, ContainsLootItem: true)));
        level.Place(PetEncounter.TemplateFor("cage"), Cage, 2);
        level.PlaceExit(Portal, "SavePet");
    }

    static void FreeTiger(Playthrough run)
    {
        run.WalkInto<PetFoundPopup>(Cage);
        run.Answer<PetFoundPopup>(Key.Enter);
    }
}
