/*
 * Plays the physical room layout through its keys. Space places one room after another and later
 * shortens the rods between them, Down lets the physics run and Up rounds the places, while Tab
 * adds a spring. Tests that need a full layout call PlaceAll first. Rooms, Rods and Places query
 * the world on each access, so a test stores a copy of Places when it wants to compare before and
 * after.
 */
using Vantor.Prototypes.Experiments.Physics;
using Vantor.Prototypes.Experiments.Rooms;

namespace Vantor.Tests.Experiments;

public sealed class RoomPlacementTests() : ExperimentTest("RoomTest")
{
    List<PlaneBody> Rooms => [.. Game.World.FindAll<PlaneBody>()];

    List<DistanceJoint> Rods => [.. Game.World.FindAll<DistanceJoint>()];

    Vector3[] Places => [.. Rooms.Select(room => room.Position)];

    [Fact]
    public void The_start_stands_frozen_and_the_next_room_is_pushed_to_the_length_of_its_rod()
    {
        Vector3 start = Assert.Single(Places);
        // Within 5 centimetres of (0, 1, 0) on each axis.
        Assert.True(Vector3.LessThanOrEqualAll(Vector3.Abs(start - Vector3.UnitY), new(0.05f)));

        Game.Strike(Key.Space);

        // Compared without tolerance, because the frozen start may not give way when the next room
        // is pushed off.
        Assert.Equal(start, Places[0]);
        Assert.InRange(Assert.Single(Rods).Distance, 11, 15);
        Assert.Equal(Rods[0].Distance, Vector3.Distance(start, Places[1]), tolerance: 0.05f);
        Assert.Equal(2 * 15, Logged.Count(entry => entry.Text.StartsWith("Checking direction: ")));
    }

    [Fact]
    public void After_the_last_room_the_rods_are_shortened_room_by_room_and_then_nothing_happens()
    {
        PlaceAll();
        // The argument is evaluated once, so this is one strike for each room placed. The strike
        // after them must change nothing.
        Strike(Key.Space, times: Rooms.Count);
        Vector3[] settled = Places;

        Game.Strike(Key.Space);

        Assert.Equal(settled, Places);
        // Half of each room's longer side, plus 1: a room of 4 by 6 and one of 8 by 2 give 3 + 4 +
        // 1 = 8.
        Assert.All(Rods, rod => Assert.Equal((Diameter(rod) / 2) + (Diameter(rod.ConnectedBody) / 2) + 1, rod.Distance));

        static float Diameter(Component room) => MathF.Max(room.Object.Scale.X, room.Object.Scale.Y);
    }

    [Fact]
    public void Randomising_lets_the_physics_run_until_the_rooms_are_rounded()
    {
        PlaceAll();

        Game.Strike(Key.Down);
        // Copied after the key, so the difference below comes from the physics that goes on
        // running and not from the strike itself.
        Vector3[] before = Places;
        Game.Run(seconds: 0.5f);
        Assert.NotEqual(before, Places);

        Game.Strike(Key.Up);
        Game.Run(seconds: 0.5f);
        // A place that equals its rounded self has whole coordinates. Half a second has passed
        // since the key, so the rooms must also have stopped.
        Assert.All(Places, place => Assert.Equal(Vector3.Round(place), place));
    }

    [Fact]
    public void The_spring_waits_for_the_exit_and_spans_half_the_way_there()
    {
        // There is no exit yet, so the key may not add a spring.
        Game.Strike(Key.Tab);
        Assert.Empty(Game.World.FindAll<SpringJoint>());

        PlaceAll();
        Game.Strike(Key.Tab);

        SpringJoint spring = Assert.Single(Game.World.FindAll<SpringJoint>());
        // The spring may be up to 0.5 longer than half the way but not shorter: for rooms 21
        // apart, from 10.5 to 11.
        Assert.InRange(spring.Distance - (Vector3.Distance(spring.Position, spring.ConnectedBody.Position) / 2), 0, 0.5f);
    }

    [Fact]
    public void Fitted_circles_go_through_the_corners_and_shaking_moves_every_room()
    {
        PlaceAll();
        Vector3[] before = Places;

        Game.Strike(Key.R);
        Game.Strike(Key.Right);
        Game.Strike(Key.Left);

        // Half the diagonal reaches the corners: a room of 6 by 8 gets a radius of 5.
        Assert.All(Rooms, room => Assert.Equal(room.Size.Length() / 2, room.ScaledRadius!.Value, tolerance: 0.001f));
        // Stricter than comparing the lists: no room may stand on a place that any room had
        // before.
        Assert.Empty(before.Intersect(Places));
    }

    /// <summary>
    /// The other segment runs from (0, 0) to (2, 2). The first case crosses it at (1, 1); the
    /// others touch its end, start on its middle, and lie along it, and none of these counts as
    /// crossing.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 2, 0, true)]
    [InlineData(2, 2, 4, 0, false)]
    [InlineData(1, 1, 3, 0, false)]
    [InlineData(1, 1, 3, 3, false)]
    public void Segments_cross_only_between_their_ends(float x1, float y1, float x2, float y2, bool crosses) =>
        Assert.Equal(crosses, RoomTest_Main.DoLineSegmentsIntersect(new(0, 0), new(2, 2), new(x1, y1), new(x2, y2)));

    void PlaceAll()
    {
        Game.Tolerated = ["INTERSECTION!"];
        // The count is read anew on each turn and grows with the rooms, so the loop ends after a
        // strike that added none. If four rooms follow the start, the fifth strike is the last.
        for (int placed = 0; placed < Rooms.Count; placed++)
            Game.Strike(Key.Space);
    }

    void Strike(Key key, int times)
    {
        for (int time = 0; time < times; time++)
            Game.Strike(key);
    }
}
