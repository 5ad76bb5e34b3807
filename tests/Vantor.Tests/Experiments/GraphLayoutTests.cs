/*
 * Checks the search that lays rooms out door to door, first by itself and then inside the scene
 * that builds a level from it. The direct tests build a search with SearchFor and read the rooms
 * it returns, or null. The scene tests wait until a second scene is loaded, which marks the
 * finished level, and then examine its rooms, walls and ground.
 */
using CorvaneCore.Random;
using Vantor.LevelGenerator.Graph;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;
using Vantor.Prototypes.Experiments.Layout;

namespace Vantor.Tests.Experiments;

public sealed class GraphLayoutTests() : ExperimentTest("GraphTest")
{
    static readonly RoomShape[] Shapes = [new(3, 3), new(3, 5), new(5, 5)];

    /// <summary>Five rooms that all touch each other don't fit into a plane.</summary>
    static readonly List<(int, int)> Impossible = [.. from high in Enumerable.Range(0, 5) from low in Enumerable.Range(0, high) select (low, high)];

    [Fact]
    public void Nearly_every_graph_is_laid_out_with_each_door_on_the_edge_of_both_its_rooms()
    {
        int solved = 0;
        for (int seed = 0; seed < 100; seed++)
        {
            List<(int, int)> connections = LevelGraphGenerator2.GenerateTestConnections(4, 4, seed);
            // Null means that no layout was found. Such a seed is passed over here and counts
            // against the total at the end.
            if (SearchFor(connections).Run(new(seed), CancellationToken.None) is not { } rooms)
                continue;
            solved++;
            // A room overlaps itself, so exactly one match means that it overlaps no other.
            Assert.All(rooms, room => Assert.Single(rooms, other => other.Cells.OverlapsWith(room.Cells)));
            // Both rooms list their shared door, so grouping by the pair of rooms brings the two
            // sides of a door together.
            var doors = rooms.SelectMany(room => room.Doors, (room, door) => (room, door)).ToLookup(side => side.door.Rooms);
            // Compared in sorted order: a missing connection, an extra door pair or a swapped pair
            // would show.
            Assert.Equal(connections.Order(), doors.Select(door => door.Key).Order());
            foreach (var sides in doors)
            {
                // Each side works out the door's middle from its own room, and Distinct leaves one
                // value only if they agree. The next check wants that point on the outline of both
                // rooms.
                Vector2 middle = Assert.Single(sides.Select(side => side.room.MiddleOf(side.door)).Distinct());
                Assert.Equal(2, sides.Count(side => side.room.Cells.Outline().Any(edge => edge.Tile.EdgeMiddle(edge.Direction) == middle)));
            }
        }
        Assert.InRange(solved, 99, 100);
    }

    [Fact]
    public void The_search_gives_up_by_itself_or_when_it_is_told_to()
    {
        // Here the search ends by itself without a solution. The next graph is easy, but its token
        // is cancelled before the start.
        Assert.Null(SearchFor(Impossible).Run(new(1), CancellationToken.None));
        Assert.Null(SearchFor([(0, 1)]).Run(new(1), new CancellationToken(canceled: true)));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Every_room_can_be_walked_to_from_the_origin_and_no_wall_stands_twice(int seed)
    {
        // Seeded before the scene is loaded, so that the level is drawn from this seed.
        StaticRandom.Seed(seed);

        Game.Scenes.Load("GraphLayoutTest");
        Game.RunUntil(() => Game.Scenes.Loaded.Count == 2);
        Game.Run(seconds: 0.1f);

        SceneObject level = Named<SceneObject>("LevelRoot");
        ChildList rooms = level.Children[0].Children;
        // The first room's middle lies at the origin, so the paths below start inside a room.
        Assert.Equal(0, rooms.Single(room => room.Name.StartsWith("Room 0 ")).Children[0].Position.Length(), tolerance: 0.001f);
        foreach (Vector3 middle in rooms.Select(room => room.Children[0].Position))
        {
            var way = new WalkPath();
            level.Scene.Get<Ground>()!.Mesh.FindPath(Vector3.Zero, middle, way);
            // A path may end short of its goal, so its last point is compared with the middle of
            // the room.
            Assert.Equal(0, Vector3.Distance(middle, way.Points[^1]), tolerance: 0.1f);
        }
        // Doubling before rounding compares places in steps of half a metre: 1.5 and 1.5001 both
        // become 3 and count as the same place.
        Assert.Distinct(level.FindAll<RemovableWall>().Select(wall => Vector3.Round(wall.Position * 2)));
        Assert.Distinct(level.FindAll<BoxView>().Select(plane => Vector3.Round(plane.Position * 2)));
    }

    [Fact]
    public void After_five_failures_another_graph_is_drawn_and_older_ground_is_removed()
    {
        Ground older = Game.Scenes.Current.Child("Older").Add<Ground>(ground => ground.Floors = [new(new(-5), new(5))]);
        // The graph that can't be laid out is handed out once. When the queue is empty, the test
        // scene gets two connected rooms instead.
        Queue<List<(int, int)>> graphs = new([Impossible]);

        Game.Scenes.Current.Create(GraphLayoutTest.Template, configure: test =>
            test.Connections = _ => graphs.TryDequeue(out List<(int, int)>? graph) ? graph : [(0, 1)]);
        Game.RunUntil(() => Game.Scenes.Loaded.Count == 2);

        Assert.Equal(5, Logged.Count(entry => entry.Text.Contains("Failed to generate layout - new seed: ")));
        Assert.Empty(older.Floors);

        // The older floors are gone, so a hero who walks must be standing on the new ground.
        Walker hero = Game.World.Find<Walker>()!;
        hero.Agent.SetDestination(new(0, 0, 1));
        Game.RunUntil(() => hero.Position.Z > 0.5f);
    }

    /// <summary>
    /// The room numbers are taken from the connections, so a room without a connection can't be
    /// part of the search.
    /// </summary>
    static DoorToDoorSearch SearchFor(List<(int, int)> connections) =>
        new([.. connections.SelectMany(pair => new[] { pair.Item1, pair.Item2 }).Distinct()], connections, Shapes);
}
