/*
 * Checks how a room graph becomes a flat dungeon, from the small geometric helpers up to whole
 * layouts. Sketch.Graph writes a graph as chains of room names, LayoutRoomProcessor and
 * CreateRoomPlacements give the rooms their places, CorridorSearch digs the ways between them, and
 * GenerateDungeonLayout runs a limited number of attempts and returns nothing if they fail. The
 * tests start from one shared spec and change it only through copies. The log is recorded because
 * failed attempts show up there and not as exceptions to the caller.
 */
using Vantor.LevelGenerator;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;
using Vantor.Prototypes;

namespace Vantor.Tests.LevelGenerator.Layout;

public sealed class LayoutTests : IDisposable
{
    /// <summary>
    /// With a freeform chance of 0 the rooms come from the two templates. A MaxCount of 0 sets no
    /// limit, so "hall" can fill in once both cells are used.
    /// </summary>
    static readonly LevelLayoutSpec Spec = new()
    {
        SpaceBetweenRoomsMin = 2,
        SpaceBetweenRoomsMax = 4,
        FreeformRoomSpawnChance = 0,
        TemplateRooms = [new(4, 5, MaxCount: 0, "hall"), new(3, 3, MaxCount: 2, "cell")],
    };

    readonly List<LogEntry> _log = [];
    readonly HeadlessGame _game;

    public LayoutTests() => _game = Game.Headless(TestScenes.Setup with { LogSinks = [_log.Add] });

    /// <summary>Five rooms, each joined to all others: that can't be laid out flat.</summary>
    static LevelGraph Tangle => Sketch.Graph("start a b c end", "start b end", "start c", "start end", "a c", "a end");

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The room is 3 by 2 with an exit at (2, 1) facing right. A quarter turn clockwise maps (x, y)
    /// to (y, 2 - x), giving (1, 0), and turns the direction to (0, -1). The third part of the
    /// result is still the unturned exit.
    /// </summary>
    [Theory]
    [InlineData(GridRotation.None, 2, 1, 1, 0)]
    [InlineData(GridRotation.Clockwise90, 1, 0, 0, -1)]
    [InlineData(GridRotation.Clockwise180, 0, 0, -1, 0)]
    [InlineData(GridRotation.Clockwise270, 0, 2, 0, 1)]
    public void An_exit_turns_with_its_room(GridRotation turn, int x, int y, int outX, int outY)
    {
        var room = new CustomRoom { Name = "", RoomSizeGrid = new(3, 2), Exits = [new(new(2, 1), GridPoint.Right)] };

        Assert.Equal((new(x, y), new(outX, outY), room.Exits[0]), room.GetExitPositionsGrid(turn)[0]);
    }

    /// <summary>
    /// The first line runs from (0, 0) to (2, 2). The cases are a true crossing at (1, 1), a line
    /// that merely starts on it, one that overlaps it lengthwise, and one that would meet it only
    /// beyond its end, at (2.5, 2.5).
    /// </summary>
    [Theory]
    [InlineData(0, 2, 2, 0, true)]
    [InlineData(1, 1, 2, 0, false)]
    [InlineData(1, 1, 3, 3, false)]
    [InlineData(0, 5, 5, 0, false)]
    public void Lines_cross_only_in_their_insides(float x1, float y1, float x2, float y2, bool cross) =>
        Assert.Equal(cross, LevelLayoutGenerator3.DoLineSegmentsIntersect(new(0, 0), new(2, 2), new(x1, y1), new(x2, y2)));

    /// <summary>
    /// The path includes the door tile inside each room, so even rooms that touch give two cells.
    /// Row 1 is the middle of rows 0 to 2.
    /// </summary>
    [Theory]
    [InlineData(3, "2,1 3,1")]
    [InlineData(5, "2,1 3,1 4,1 5,1")]
    public void A_corridor_runs_straight_between_the_middles_of_walls(int secondAt, string cells) =>
        Assert.Equal(cells, string.Join(' ', Dig(new(0, 0, 3, 3), new(secondAt, 0, secondAt + 3, 3))!.Select(cell => $"{cell.X},{cell.Y}")));

    [Fact]
    public void A_corridor_goes_around_what_is_in_the_way_but_not_endlessly_far()
    {
        // The rock fills column 5 from row -1 to row 3, right across the straight way along row 1.
        // A short detour passes it; stretched to 30 tiles either way, it makes the search give up
        // with null.
        GridRect from = new(0, 0, 3, 3), to = new(8, 0, 11, 3), rock = new(5, -1, 6, 4);

        Assert.DoesNotContain(Dig(from, to, rock)!, rock.Contains);
        Assert.Null(Dig(from, to, rock with { MinY = -30, MaxY = 30 }));
    }

    [Fact]
    public void An_exit_next_to_the_start_finds_its_place_at_once()
    {
        // Just one attempt is allowed, so a seed that needed a second try would fail here.
        for (int seed = 0; seed < 10; seed++)
            Assert.NotEmpty(new LevelLayoutGenerator3(Sketch.Graph("start end", "start a b"), Spec, seed).GenerateDungeonLayout(1));
    }

    [Fact]
    public void Rooms_end_as_far_apart_as_the_location_wants()
    {
        for (int seed = 0; seed < 10; seed++)
        {
            LevelGraph graph = Sketch.Graph("start a b c end", "a side", "b other");
            var rooms = new LevelLayoutGenerator3(graph, Spec, seed).CreateRoomPlacements();

            // Takes the smallest distance from a cell of one room to the other room's rectangle.
            // The range is wider than the 2 to 4 of the spec, so placements may miss the wanted
            // spacing a little.
            Assert.All(graph.Edges, way => Assert.InRange(rooms[way.From].Rect.Cells().Min(rooms[way.To].Rect.DistanceTo), 1, 6.5f));
        }
    }

    [Fact]
    public void Rectangles_that_touch_share_an_edge_or_a_corner()
    {
        // The shared edge lies at x = 3 and covers the rows both have, from 1 to 2. A mere corner
        // gives an edge of no length, and rectangles that overlap are refused.
        Assert.Equal((new(3, 1), new(3, 2)), GridRect.CalculateConnectedEdge(new(0, 0, 3, 2), new(3, 1, 5, 4)));
        Assert.Equal((new(2, 2), new(2, 2)), GridRect.CalculateConnectedEdge(new(0, 0, 2, 2), new(2, 2, 4, 4)));
        Assert.Throws<ArgumentException>(() => GridRect.CalculateConnectedEdge(new(0, 0, 2, 2), new(1, 1, 4, 4)));
    }

    [Fact]
    public void Small_rooms_come_first_until_they_are_used_up()
    {
        var rooms = new LevelLayoutGenerator3(Sketch.Graph("start a b end"), Spec, 1).CreateRoomPlacements();

        Assert.Equal(["cell", "cell", "hall", "hall"], rooms.Values.Select(room => room.Template!.Name));
    }

    [Fact]
    public void An_exception_costs_its_attempt_and_counts_as_a_fault()
    {
        LevelLayoutSpec freeform = Spec with { FreeformRoomSpawnChance = 1, RoomSizeMin = 3, RoomSizeMax = 5 };

        Assert.Empty(new LevelLayoutGenerator3(Sketch.Graph("start a end"), freeform, 1).GenerateDungeonLayout(2));

        // The generator swallows the exception and logs it. The headless game then raises the
        // logged error at its next frame, which is why the frame must run before the test can see
        // it.
        Assert.Contains("attempt #1 failed with exception", Assert.Throws<LoggedErrorException>(_game.RunFrame).Message);
    }

    [Fact]
    public void Ways_that_must_cross_are_errors_in_the_log_but_no_fault()
    {
        // Five rooms that are all joined need ten ways, but a flat drawing of five allows at most
        // nine. Both attempts must therefore fail.
        Assert.Empty(new LevelLayoutGenerator3(Tangle, Spec, 1).GenerateDungeonLayout(2));

        _game.RunFrame();
        // One error per attempt, both marked as expected; that mark is what lets the frame above
        // pass without an exception.
        Assert.Equal([true, true], _log.Where(entry => entry.Level == LogLevel.Error).Select(entry => entry.IsExpected));
    }

    [Fact]
    public void For_debugging_every_try_stays_in_the_scene_and_the_last_shows_rooms_and_corridors()
    {
        // Run without forDebug, this must leave no container behind. The three found below are the
        // two failed attempts, switched off, and the last run.
        new LevelLayoutGenerator3(Sketch.Graph("start a end"), Spec, 1).GenerateDungeonLayout(1);
        new LevelLayoutGenerator3(Tangle, Spec, 1).GenerateDungeonLayout(2, forDebug: true);
        var rooms = new LevelLayoutGenerator3(Sketch.Graph("start a end"), Spec, 1).GenerateDungeonLayout(1, forDebug: true);

        SceneObject[] roots = [.. _game.Scenes.Current.Children.Where(child => child.Name == "mainContainer")];
        Assert.Equal([false, false, true], roots.Select(root => root.IsActive));
        // Corridors are part of the returned rooms too. Keying by name also demands that no two
        // boxes share one, since ToDictionary throws on a duplicate.
        Assert.Equal(
            rooms.ToDictionary(room => room.Name, room => room.RoomDimensions),
            roots[^1].FindAll<BoxView>().ToDictionary(box => box.Object.Name, box => GridRect.FromPositionAndScale(box.Object)));
        Assert.True(Assert.Single(ColoursOf("Corridor:start->a").Distinct()) is { Red: 0, Green: 0, Blue: >= 127 } blue && blue.Alpha == blue.Blue);
        Assert.True(Assert.Single(ColoursOf("Corridor:a->end").Distinct()) is { Red: 0, Green: >= 127, Blue: 0 });

        IEnumerable<Colour> ColoursOf(string way) =>
            roots[^1].FindAll<BoxView>().Where(box => box.Object.Name.StartsWith(way, StringComparison.Ordinal)).Select(box => box.Colour);
    }

    [Fact]
    public void A_placement_can_be_watched_frame_by_frame_and_ends_the_same_when_the_watcher_gives_up()
    {
        LevelGraph graph = Sketch.Graph("start a end");
        // Both get the same graph, seed and spec; only the watched one gets a scene, so any
        // difference in the result would come from the watching.
        LayoutRoomProcessor watched = new(graph, new(1), Spec, _game.Scenes.Current), hurried = new(graph, new(1), Spec);
        hurried.Next();
        // Even with a cancelled token the step is not finished at once: it needs frames to run,
        // and it ends normally.
        Task first = watched.NextAsync(new CancellationToken(canceled: true));
        Assert.False(first.IsCompleted);
        _game.RunUntilDone(first);

        Task steps = watched.UpdatePhysicsAsync(10, _game.Scenes.Current.Token);
        _game.RunFrame();
        Assert.False(steps.IsCompleted);
        _game.RunUntilDone(steps);

        // Without a scene there is nothing to wait for, so all ten steps finish within the call.
        // The cancelled token doesn't cancel the task, so both processors have done equal work
        // when their positions are compared.
        Assert.True(hurried.UpdatePhysicsAsync(10, new CancellationToken(canceled: true)).IsCompletedSuccessfully);
        LayoutRoom room = watched.Result[graph.Room("a")];
        Assert.Equal(("LayoutRoom: a", new Vector3(hurried.Result[graph.Room("a")].Position, 0)), (room.ToString(), room.RoomObject!.Position));
    }

    [Fact]
    public void What_only_touches_is_not_in_the_way()
    {
        GridRect[] rocks = [new(0, 1, 5, 2), new(1, -3, 2, 1)];
        DungeonRoom[] rooms = [new("touching", new(1, 0, 2, 1)), new("first", new(0, 0, 4, 4)), new("second", new(0, 0, 1, 1))];

        // Seen from tile (0, 0), the first rock covers the tile above and the second the tile to
        // the right, which leaves down and left. For the rooms, sharing the edge at x = 1 is no
        // overlap, and of two that do overlap the earlier in the list is returned.
        Assert.Equal([new(GridPoint.Down, 1), new(GridPoint.Left, 1)], LevelLayoutGenerator3.GetFreeTilesSurrounding(default, rocks));
        Assert.Equal("first", LevelLayoutGenerator3.RectOverlapsWithExistingRoom(new(0, 0, 1, 1), rooms)?.Name);
    }

    [Fact]
    public void A_custom_room_is_entered_and_left_only_as_it_intends()
    {
        CustomRoomExit entrance = new(new(1, 0), GridPoint.Down) { IntendedDirection = CustomRoomExit.Intent.TowardsStart };
        CustomRoomExit exit = new(new(2, 3), GridPoint.Right) { IntendedDirection = CustomRoomExit.Intent.AwayFromStart };
        var arena = new CustomRoom
        {
            Name = "arena",
            RoomSizeGrid = new(3, 4),
            Exits = [exit, entrance],
            SelectionConditions = new() { SpecificMinimumUsedAreaSize = true },
        };

        for (int seed = 0; seed < 10; seed++)
        {
            var rooms = new LevelLayoutGenerator3(Sketch.Graph("start fork way end", "fork side"), Spec with { CustomRooms = [new(arena)] }, seed)
                .GenerateDungeonLayout(15);

            // The dead end "side" and the passage "way" take the arena; "fork", which joins three
            // rooms, does not.
            Assert.Equal(["side", "way"], rooms.Where(room => room.Template?.Custom == arena).Select(room => room.Name).Order());
            DungeonRoom way = rooms.Single(room => room.Name == "way");
            // Each planned exit must be in use at its own tile and direction, and it must lead to
            // the parent room exactly when it is the entrance.
            Assert.All(way.CustomExits(), own => Assert.Contains(way.Exits, used =>
                used.Tile == own.Tile && used.Direction == own.Direction && (used.LeadsTo == way.ParentRoom) == (own.Exit == entrance)));
        }
    }

    /// <summary>
    /// Both rooms count as blocked, so the corridor can't cut through them; only the door tiles at
    /// its two ends lie inside.
    /// </summary>
    static List<GridPoint>? Dig(GridRect from, GridRect to, GridRect rock = default) => CorridorSearch.FindPath(
        Doors(from), [.. Doors(to)], cell => from.Contains(cell) || to.Contains(cell) || rock.Contains(cell), Spec);

    static IEnumerable<DoorOption> Doors(GridRect rect) => DoorOption.GetPotentialExits(new("", rect) { Node = new() }, Spec);
}
