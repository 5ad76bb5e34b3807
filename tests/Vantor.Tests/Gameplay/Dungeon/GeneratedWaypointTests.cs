/*
 * Generates a level from each of three seeds and checks, around its waypoints and its exit, that
 * ground with a short way there also finds a reachable point close by. GroundAround supplies the
 * places to stand, and Ways sorts out those without a short way.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.LevelGenerator;
using Vantor.Prototypes;
using Vantor.Prototypes.Runs;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class GeneratedWaypointTests
{
    const string Quest = "Notice_Deep_01";

    [Theory]
    [InlineData(856148930)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_waypoint_notices_the_hero_beside_it_and_never_one_who_has_no_way_there(int seed)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        HandMadeLevel.EnterQuest(Quest);
        PlayerState.CharacterData.CurrentDungeonRandomSeed = seed;
        GeneratedLevelScene.SpawnGeneratedLevel(QuestCollection.GetQuest<QuestRecord>(Quest));
        game.RunUntil(() => PlayerController.Walking != null);
        Ground ground = game.World.Find<Ground>()!;
        var ways = new Ways(ground);

        foreach (Component waypoint in game.World.FindAll<TeleportWaypointEncounter>().Append<Component>(game.World.Find<DungeonExitEncounter>()!))
        {
            Vector3 place = waypoint.Position;
            Vector3[] noticed = [.. GroundAround(place, ground.Mesh).Where(stand => ways.IsShort(stand, place))];

            // Without this, the check below would pass on an empty list.
            Assert.NotEmpty(noticed);
            Assert.All(noticed, stand =>
                Assert.InRange(Vector3.Distance(ground.Mesh.FindNearest(place, reachableFrom: stand)!.Value, place), 0, 1.8f));
        }
    }

    /// <summary>
    /// Two rings of 24 headings, 15 degrees apart: steps 0 to 23 at radius 2.8, the rest at 4.9.
    /// Step 30, for example, is a quarter turn on the outer ring. Points with no mesh within 0.1
    /// come back as null and are dropped by OfType.
    /// </summary>
    static IEnumerable<Vector3> GroundAround(Vector3 place, NavigationMesh mesh) => Enumerable.Range(0, 48)
        .Select(step => mesh.FindNearest(place + (GroundPlane.Heading(MathF.Tau * step / 24).Raised() * (step < 24 ? 2.8f : 4.9f)), within: 0.1f))
        .OfType<Vector3>();
}
