/*
 * Checks a dungeon room on its own: its exits and their links to other rooms, the nodes it
 * accepts, its conversion from a scene object, and the choice of points along its walls. The tests
 * share the layout of one small room, three tiles wide and two high, which is built afresh for
 * each test. Log texts are gathered in a list, so a test can also prove which branch the code went
 * through.
 */
using Vantor.LevelGenerator.Layout;
using static Vantor.LevelGenerator.LevelGraphNode;

namespace Vantor.Tests.LevelGenerator.Layout;

public sealed class DungeonRoomTests : IDisposable
{
    readonly List<string> _log = [];
    readonly HeadlessGame _game;
    readonly DungeonRoom _room = new("", new(0, 0, 3, 2));

    /// <summary>
    /// The sink uses an instance field, which a field initializer may not do, so the game is
    /// started here. The room already exists by then, as field initializers run before the
    /// constructor body.
    /// </summary>
    public DungeonRoomTests() => _game = Game.Headless(new() { LogSinks = [entry => _log.Add(entry.Text)] });

    public void Dispose() => _game.Dispose();

    [Fact]
    public void An_exit_is_drawn_into_its_room_and_stays_in_its_place_when_the_room_grows()
    {
        // The point (10, 10) is pulled back to the last tile, (2, 1). Position is measured from
        // the middle of the room, (1.5, 1), which gives (0.5, 0). After the growth the middle is
        // (-1, 4), so the same tile becomes (3, -3).
        DungeonRoom.Exit exit = _room.AddExit(new(10, 10), new(0, 2));
        Assert.Equal(new(0.5f, 0), exit.Position);

        _room.UpdateDimensions(new(-5, 0, 3, 8));

        Assert.Equal((new Vector2(2, 1), new Vector2(3, -3)), (_room.GetExitPosition(exit), exit.Position));
        Assert.Equal((true, false), (_room.HasExit(new(2, 1), GridPoint.Up), _room.HasExit(new(2, 1), GridPoint.Right)));
    }

    [Fact]
    public void An_exit_is_free_until_it_is_linked()
    {
        DungeonRoom corridor = new("corridor", new(3, 0, 5, 1));
        _room.Link(new(2, 0), GridPoint.Right, corridor);
        Assert.Null(_room.GetExitTowards(null));

        DungeonRoom.Exit free = _room.AddExit(Vector2.Zero, GridPoint.Left);

        Assert.All([_room.GetExitTowards(null), _room.GetFreeExit(new(1)), _room.GetFreeExit(new(2))], exit => Assert.Same(free, exit));
        // Link also made an exit on the corridor's side, and the two refer to each other's rooms.
        // The free exit is not counted as connected.
        Assert.Same(corridor.Exits[0], Assert.Single(_room.ConnectedExits).LinkedExit);
    }

    [Fact]
    public void Default_exits_replace_the_others_and_lie_in_the_middle_of_each_side()
    {
        _room.AddExit(Vector2.Zero);

        _room.CreateDefaultExits();

        Assert.Equal([new(0, 1), new(3, 1), new(1.5f, 0), new(1.5f, 2)], _room.Exits.Select(_room.GetExitPosition));
        Assert.Equal([-Vector3.UnitX, Vector3.UnitX, -Vector3.UnitY, Vector3.UnitY], _room.Exits.Select(DungeonRoom.GetExitDirection));
    }

    [Fact]
    public void A_room_is_named_after_its_first_node_and_takes_only_one_fight()
    {
        Assert.Equal((true, false), (_room.CanAddNode(NodeType.Enemy), _room.CanAddNode(NodeType.Start)));

        _room.AddNode(new() { Name = "ambush", Type = NodeType.OptionalEnemy });
        _room.AddNode(new() { Name = "gold", Type = NodeType.Treasure });

        // An optional fight uses up the room's one fight as well, whereas a second treasure is
        // still welcome.
        Assert.Equal((false, true), (_room.CanAddNode(NodeType.Enemy), _room.CanAddNode(NodeType.Treasure)));
        Assert.Equal("DungeonRoom:[ambush][GridRect:[0,0, 3x2]]", _room.ToString());
    }

    [Fact]
    public void A_rectangle_rounds_the_scale_of_an_object_and_a_room_cuts_it()
    {
        SceneObject shape = _game.Scenes.Current.Child("shape", at: new(1, 0, 0));
        shape.Scale = new(2.5f, 3.5f, 1);

        // The shape spans -0.25 to 2.25 in x and -1.75 to 1.75 in y. Rounding gives 0 to 2 and -2
        // to 2; cutting off the fractions gives 0 to 2 and -1 to 1.
        Assert.Equal(new(0, -2, 2, 2), GridRect.FromPositionAndScale(shape));
        Assert.Equal(new(0, -1, 2, 1), DungeonRoom.CreateFromSceneObject(shape, parent: null).RoomDimensions);
    }

    [Fact]
    public void A_point_along_the_wall_keeps_out_of_the_doorway()
    {
        DungeonRoom room = new("room", new(0, 0, 2, 2)), corridor = new("corridor", new(2, 0, 4, 1));
        room.Link(new(1, 0), GridPoint.Right, corridor);

        Assert.Same(corridor, room.GetNearestExit(Vector2.Zero)!.LeadsTo);
        Assert.All(Enumerable.Range(0, 50).Select(seed => room.GetRandomPointAlongWall(0.2f, new(seed))), place =>
        {
            // The doorway is the right side of tile (1, 0), so points near x = 2 with y below 1
            // are ruled out.
            Assert.False(place.Point is { X: > 1.5f, Y: < 1 });
            Assert.True(room.RoomDimensions.ToArea().Contains(place.Point + place.Direction.ToVector()));
        });
        Assert.Contains("Finding position along the wall in room", _log);
        // Shows that at least one candidate did fall into the doorway and was noticed; without
        // this the 50 seeds might have passed by luck.
        Assert.Contains("Blocks exit? True", _log);
    }
}
