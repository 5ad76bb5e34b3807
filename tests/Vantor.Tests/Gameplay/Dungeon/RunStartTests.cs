/*
 * Checks what is settled while a level starts: which enemy an encounter gets, where the hero and
 * the camera begin, and which waypoints are already awake. The prepare callback sets up the hero
 * before the level is furnished and started, so his progress can decide these things, and the
 * tests look at the result without walking.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights;
using Vantor.Prototypes;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class RunStartTests
{
    static readonly Vector3 Corner = new(8, 0, 8);

    [Theory]
    [InlineData(0)]
    [InlineData(900)]
    public void Of_a_family_the_strongest_comes_whom_the_hero_has_reached_or_else_the_first(int trophies)
    {
        using var run = new Playthrough(
            level => level.Contain("Guard", Corner, 2, holder =>
            {
                holder.Child("Marker").Add<EnemyGroupNode>().GroupId = "skeleton";
                holder.Add<EnemyEncounter>();
            }),
            prepare: _ => new SampleHero { Trophies = trophies }.Apply());
        // Counts the family members within the hero's power level. The test takes the family to be
        // in rising order, so with 3 reached the strongest is at index 2, and with none the first
        // is expected.
        int reached = Family().Count(enemy => enemy.PowerLevel <= run.Hero.PowerLevelNumber);

        // Keeps the cases apart: 900 trophies must reach beyond power level 1, and none must not.
        Assert.Equal(trophies > 0, Family()[reached - 1].PowerLevel > 1);
        Assert.Equal(Family()[Math.Max(reached - 1, 0)], Assert.Single(run.The<EnemyEncounter>().Enemies).Definition);
        // The marker that named the group must be gone once the enemy is chosen.
        Assert.False(run.Shows<EnemyGroupNode>());

        static EnemyRecord[] Family() => EnemyRecord.GetEnemiesForGroup("skeleton");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_the_first_launch_begins_at_the_other_start_and_the_camera_with_it(bool isFirstLaunch)
    {
        // Without a quest the level is a town, and the hall needs no furniture.
        using var run = new Playthrough(
            _ => { },
            quest: null,
            prepare: _ => new SampleHero { IsNewPlayer = isFirstLaunch }.Apply(),
            configure: town => town.AlternativeStartPosition = town.Object.Child("First start", Corner));

        Assert.InRange(run.DistanceTo(isFirstLaunch ? Corner : Vector3.Zero), 0, 0.01f);
        // The hero must appear within 150 pixels of the window's middle, which a camera left at
        // the usual start would miss.
        Assert.InRange(Vector2.Distance(run.Game.Camera!.ToWindow(run.Avatar.Position)!.Value, run.Game.WindowSize / 2), 0, 150);
        // Holds in both cases, so a later start is no longer taken for the first.
        Assert.True(run.Hero.FirstLaunchCompleted);
    }

    [Fact]
    public void A_waypoint_that_the_hero_knows_is_awake_and_no_encounter_any_more()
    {
        // The waypoint is found by its saved name, so it must match the one unlocked in prepare.
        using var run = new Playthrough(
            level => level.Place(TeleportWaypointEncounter.TemplateFor("waypoint"), Corner, 1, waypoint => waypoint.NameForPersistence = "Well"),
            prepare: hero => hero.UnlockTeleportWaypoint("Well"));

        Assert.True(run.The<TeleportWaypointEncounter>().IsActivated);
        // The waypoint needs no visit any more, so the container holds nothing for the hero to
        // meet.
        Assert.Empty(run.The<EncounterContainer>().Encounters);
    }
}
