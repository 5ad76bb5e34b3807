/*
 * Plays small hand-made levels with a sun gate by key and mouse, and checks what opens it, what a
 * failed try costs and what the player sees of it. Nearly every test starts from AtGate, which
 * furnishes the level, walks the hero up to the gate and returns with SkillCheckPopup open. A test
 * must therefore answer or leave that dialog before the hero can walk elsewhere. Outcomes are read
 * from the run's Stats, the hero's position and health, and the state of the scene's objects.
 */
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Dialogs;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class GateTests
{
    /// <summary>
    /// Difficulties for the spec: the tests count on a skill succeeding against 1 and failing
    /// against 1000.
    /// </summary>
    const int Trivial = 1, Hopeless = 1000;

    /// <summary>
    /// The first hall reaches 12.5 from the origin to each side, so the gate stands on its edge and
    /// Beyond lies 3.5 behind it, in a room that the level has to add.
    /// </summary>
    static readonly Vector3 Gate = new(0, 0, 12.5f), Beyond = new(0, 0, 16), SunKey = new(3, 0, 3);

    [Fact]
    public void A_refused_gate_stays_shut_and_gives_the_hud_back()
    {
        using Playthrough run = AtGate(new("GoldenDoor"));

        run.Answer<SkillCheckPopup>(Key.Escape);

        // The gate is placed with a range of 2, so the hero must have ended outside it, and on the
        // near side.
        Assert.True(run.DistanceTo(Gate) > 2 && run.Avatar.Position.Z < Gate.Z);
        Assert.False(run.The<Ground>().Mesh.CanWalkStraight(Vector3.Zero, Beyond, out _));
        run.AssertFree();
    }

    [Fact]
    public void Its_key_opens_the_seal_and_then_the_gate_without_a_word()
    {
        using Playthrough run = AtGate(new("GoldenDoor"));
        run.Answer<SkillCheckPopup>(Key.Escape);
        // The view is fetched once and read again after the key is taken, so the seal has to
        // change the image of this same object.
        DecalView seal = run.The<GateDecal>().Object.Find<DecalView>()!;
        Assert.Contains("sun_locked", seal.Image);

        run.WalkTo(SunKey);
        Assert.Contains("sun_open", seal.Image);
        // WalkTo clicks along the straight line to its goal. Going back to the middle first lets
        // the hero meet the gate head-on instead of at a slant from the key.
        run.WalkTo(new(0, 0, 8));
        run.WalkTo(Beyond);

        // The hero came to the gate twice, once without and once with the key, yet DoorSeen counts
        // one.
        Assert.Equal((1, 1), (run.Stats.GetSucceededCount(ProgressEvent.DoorSeen), run.Stats.GetSucceededCount(ProgressEvent.DoorOpenedWithKey)));
    }

    [Fact]
    public void On_the_map_a_gate_is_a_lock_with_the_sign_of_its_key()
    {
        using Playthrough run = AtGate(new("GoldenDoor"));

        run.Avatar.VisibilityController.UpdateMapIconsVisibility(null);
        var icons = run.Avatar.VisibilityController.MapIcons.Select(icon => icon.Sprites.Select(Path.GetFileNameWithoutExtension));

        // Joining the sprite names of an icon makes a surplus sprite show up in the comparison,
        // and sorting keeps the order of the icons out of it.
        Assert.Equal(["key_sun", "lock_sun"], icons.Select(sprites => string.Join(' ', sprites)).Order());
    }

    [Fact]
    public void The_door_has_sunk_when_a_hero_with_its_key_comes_running()
    {
        using Playthrough run = AtGate(new("GoldenDoor"));
        run.Answer<SkillCheckPopup>(Key.Escape);
        run.WalkTo(SunKey);
        // Back to the origin, for a run of 12.5 up to the gate.
        run.WalkTo(Vector3.Zero);

        // Stops at z = 12.2, just before the middle of the gate, so the state is read as the hero
        // gets there and not after he has passed.
        run.WalkTo(Beyond, until: () => run.Avatar.Position.Z > Gate.Z - 0.3f);

        Assert.Equal("Opened", run.The<GateEncounter>().Object.Find<Animator>()!.State);
    }

    [Fact]
    public void A_key_works_only_within_the_range_of_the_gate()
    {
        using Playthrough run = AtGate(new("GoldenDoor"));
        run.Answer<SkillCheckPopup>(Key.Escape);
        run.WalkTo(SunKey);

        // The goal is z = 10, and WalkTo may stop 0.2 from it, so the hero stays at least 2.3 from
        // a gate whose range is 2.
        run.WalkTo(Gate - new Vector3(0, 0, 2.5f));

        Assert.Equal(0, run.Stats.GetSucceededCount(ProgressEvent.DoorOpenedWithKey));
    }

    [Fact]
    public void It_answers_a_hero_on_the_far_edge_of_its_seal()
    {
        using Playthrough run = AtGate(new("GoldenDoor"));
        run.Answer<SkillCheckPopup>(Key.Escape);
        // The decal with the smallest Z is the one on the hero's side of the gate.
        DecalView seal = run.The<GateDecal>().Object.FindAll<DecalView>().MinBy(view => view.Position.Z)!;

        // The edge lies half a length from the middle, so 0.49 puts the hero barely inside it.
        run.Avatar.SetPosition(seal.Position - new Vector3(0, 0, 0.49f * seal.Size.Y));

        run.Game.RunUntil(run.Shows<SkillCheckPopup>, atMost: 1);
    }

    [Fact]
    public void A_hero_who_has_come_at_a_slant_faces_the_door_at_the_blow()
    {
        using Playthrough run = AtGate(new("GoldenDoor", null, Trivial, Trivial));
        // This is 1.91 from the gate, inside its range of 2 but well off its axis.
        run.Avatar.SetPosition(Gate + new Vector3(1.4f, 0, -1.3f));

        run.PressUntil(Key.Digit2, () => run.Stats.GetUsedCount(ProgressEvent.Bash) == 1);
        run.Game.RunUntil(() => run.The<GateEncounter>().Object.Find<Animator>()!.State == "Open");

        // A forward Z of 0.99 allows about 8 degrees off the straight line through the gate; the
        // bound above 1 leaves room for rounding.
        Assert.InRange(run.Avatar.Object.Forward.Z, 0.99f, 1.001f);
    }

    [Fact]
    public void Nothing_behind_a_locked_gate_becomes_a_waypoint_before_it_is_open()
    {
        using var run = new Playthrough(level =>
        {
            // Two cells deep, from z = 12.5 to 22.5, so that the waypoint and the exit both fit
            // behind the gate.
            level.AddRoom(0, 3, 0, 4);
            level.Place(GateEncounter.TemplateFor("crypt_gate_sun"), Gate, 2, gate => gate.FromSpec(new("GoldenDoor", null, Trivial), []));
            // Its range of 5 reaches back to z = 9.5, on the hero's side of the gate, so distance
            // alone would already wake it.
            level.Place(TeleportWaypointEncounter.TemplateFor("waypoint"), new(0, 0, 14.5f), 5);
            level.PlaceExit(new(0, 0, 17.5f));
        });
        run.WalkInto<SkillCheckPopup>(Gate);
        Assert.False(run.Avatar.VisibilityController.TeleportIsAvailable);
        Assert.Contains(run.The<SkillCheckPopup>().Object.FindAll<Label>(), label => label.Text == "Failing hurts");

        run.Answer<SkillCheckPopup>(Key.Digit1);

        Assert.True(run.The<TeleportWaypointEncounter>().IsActivated && run.The<DungeonExitEncounter>().WaypointActivated);
    }

    [Theory]
    [InlineData(Key.Digit1, ProgressEvent.LockPick)]
    [InlineData(Key.Digit2, ProgressEvent.Bash)]
    public void A_skill_opens_it(Key row, ProgressEvent skill)
    {
        using Playthrough run = AtGate(new("GoldenDoor", null, Trivial, Trivial));

        run.Answer<SkillCheckPopup>(row);
        // Arriving is itself a check, since WalkTo fails after 60 clicks without reaching its
        // goal.
        run.WalkTo(Beyond);

        Assert.Equal(1, run.Stats.GetSucceededCount(skill));
    }

    [Fact]
    public void A_lock_can_be_tried_once_even_on_a_second_visit()
    {
        using Playthrough run = AtGate(new("GoldenDoor", null, Hopeless));
        run.PressUntil(Key.Digit1, () => run.Stats.GetUsedCount(ProgressEvent.LockPick) > 0);
        run.Answer<SkillCheckPopup>(Key.Escape);

        run.WalkInto<SkillCheckPopup>(Gate);
        // The key is hammered for ten more seconds, and the count of tries must still be 1.
        double later = Time.UnscaledElapsed + 10;
        run.PressUntil(Key.Digit1, () => Time.UnscaledElapsed > later);

        Assert.Equal(1, run.Stats.GetUsedCount(ProgressEvent.LockPick));
    }

    [Fact]
    public void A_failed_bash_is_paid_for_before_the_run_up()
    {
        using Playthrough run = AtGate(new("GoldenDoor", null, Hopeless, Hopeless));
        int health = run.Hero.Health;

        // PressUntil returns in the frame in which the bash is counted, so the health is read
        // before any later frame could lower it.
        run.PressUntil(Key.Digit2, () => run.Stats.GetUsedCount(ProgressEvent.Bash) == 1);

        Assert.True(run.Hero.Health < health);
    }

    [Fact]
    public void Failed_bashes_hurt_but_never_kill_and_put_the_hero_back()
    {
        using Playthrough run = AtGate(new("GoldenDoor", null, Hopeless, Hopeless));
        // Brings the health to exactly 2, so two failed bashes would use it up if nothing held it
        // at 1.
        run.Hero.AddHealth(2 - run.Hero.Health);
        Vector3 start = run.Avatar.Position;

        run.PressUntil(Key.Digit2, () => run.Stats.GetUsedCount(ProgressEvent.Bash) == 2);
        // The dialog comes back after the second failure, and the hero must by then stand where he
        // began.
        run.Game.RunUntil(run.Shows<SkillCheckPopup>);

        Assert.Equal(1, run.Hero.Health);
        Assert.InRange(run.DistanceTo(start), 0, 0.2f);
    }

    [Fact]
    public void A_blocker_that_never_stops_moving_is_removed_all_the_same()
    {
        var blocker = new SceneObject();
        // A motion of length 1000 outlasts the test, so the removal cannot be waiting for its end.
        blocker.Add<MotionPlayer>().Add(GateEncounter.BlockerMotion, 1000, _ => { });
        using Playthrough run = AtGate(new("TreasureDoor", null, Trivial), blocker);

        run.Answer<SkillCheckPopup>(Key.Digit1);
        // The blocker must still be there 4 seconds after Answer returns and be gone at 5.5, which
        // brackets the time limit from both sides.
        run.Game.Run(seconds: 4);
        Assert.True(blocker.IsActive);
        run.Game.Run(seconds: 1.5f);

        Assert.False(blocker.IsActive);
        run.AssertFree();
    }

    /// <summary>The hero has walked up to the gate without its key, and its dialog is open.</summary>
    static Playthrough AtGate(GateEncounterSpec spec, params SceneObject[] blockers)
    {
        var run = new Playthrough(level =>
        {
            // One cell behind the gate, from z = 12.5 to 17.5, gives Beyond a floor.
            level.AddRoom(0, 3, 0, 3);
            Array.ForEach(blockers, level.Scene.Children.Add);
            level.Place(GateEncounter.TemplateFor("crypt_gate_sun"), Gate, 2, gate => gate.FromSpec(spec, blockers));
            level.Place(ItemEncounter.TemplateFor("key_sun"), SunKey, 1, key => key.FromSpec(new("Sun Key")));
        });
        run.Hero.LockPickSkillChecksDoneCount = run.Hero.ForceDoorSkillChecksDoneCount = 100;   // past the scripted rolls of a new player
        run.WalkInto<SkillCheckPopup>(Gate);
        return run;
    }
}
