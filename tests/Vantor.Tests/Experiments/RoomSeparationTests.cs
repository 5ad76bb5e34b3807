/*
 * Steps through the scene that scatters rooms, pushes them apart, triangulates the large ones and
 * keeps the shortest tree. Buttons drive the scene, its Phase label tells how far it is, and the
 * result is checked against values worked out here, among them a tree found by ShortestTree.
 * Further tests cover skipping, closing the scene halfway, and the triangulation, edge and random
 * helpers.
 */
using System.Globalization;
using CorvaneCore.Random;
using Vantor.Prototypes.Experiments.Rooms;

namespace Vantor.Tests.Experiments;

public sealed class RoomSeparationTests() : ExperimentTest("RoomSeparationTest")
{
    List<BoxView> Rooms => [.. Game.World.FindAll<BoxView>()];

    /// <summary>
    /// Other lines in the scene are left out: an edge has just two points.
    /// </summary>
    List<LineView> Lines => [.. Game.World.FindAll<LineView>().Where(line => line.Points.Count == 2)];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Step_by_step_the_rooms_part_and_the_large_ones_get_the_shortest_tree(int seed)
    {
        // The scene is open but still waits in its first phase, so the seed comes in time for the
        // rooms.
        StaticRandom.Seed(seed);
        List<string> phases = [];
        for (int step = 0; step < 6; step++)
        {
            // Noted before each click. The phase after the last click is added in the check, so
            // six clicks give seven names.
            phases.Add(Phase);
            Click("Step");
        }

        Assert.Equal(["Generate", "Separate", "Separate", "Main rooms", "Triangulate", "MST", "Done"], [.. phases, Phase]);
        Assert.DoesNotContain(Logged, entry => entry.Text.Contains("Overlap"));
        // Makes sure that the seed yields a room with a side of zero or less, so that the other
        // checks cover such rooms too.
        Assert.Contains(Rooms, room => room.Object.Scale.X <= 0 || room.Object.Scale.Y <= 0);
        Assert.All(Rooms, room => Assert.Equal(Vector3.Round(room.Position), room.Position));
        // Divided by the expected number of rooms, 60, rather than by a count.
        Vector3 mean = Rooms.Select(room => room.Object.Scale).Aggregate(Vector3.Add) / 60;
        // Both sides must exceed the mean: with a mean of 5 by 5, a room of 6 by 7 is a main one
        // and 9 by 4 is not.
        Vector3[] main = [.. Rooms.Where(room => room.Object.Scale.X > mean.X && room.Object.Scale.Y > mean.Y).Select(room => room.Position)];
        Assert.Equal(main, Rooms.Where(room => room.Colour == new Colour(255, 0, 0)).Select(room => room.Position));
        Assert.Equal(main.Length - 1, Lines.Count);
        // Sums are compared instead of edges, because equal distances allow several shortest trees
        // with the same sum. The places are whole numbers, so the order of adding doesn't disturb
        // the float sums at this size.
        Assert.Equal(ShortestTree(main), Lines.Sum(line => Vector3.DistanceSquared(line.Points[0], line.Points[1])));
        Assert.Equal(ShortestTree(main), float.Parse(Logged[^1].Text, CultureInfo.InvariantCulture));
    }

    [Fact]
    public void Skipping_runs_all_steps_and_hides_the_buttons()
    {
        Click("Skip");

        Assert.Equal(("Done", false, false), (Phase, Named<Button>("Step").IsActive, Named<Button>("Skip").IsActive));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(5)]
    public void Closing_the_scene_is_no_skip(int steps)
    {
        Click([.. Enumerable.Repeat("Step", steps)]);
        // Kept as an object, because Named would search the new scene once this one is closed.
        Label label = Named<Label>("Phase");
        string before = label.Text;

        Game.RunUntilDone(Game.Scenes.Load("GraphTest"));
        Game.Run(seconds: 1);

        // If closing ran the remaining steps, the label would have moved on to a later phase.
        Assert.Equal(before, label.Text);
    }

    /// <summary>
    /// After the number of triangles come x and y in turn. The corners of a square share a circle
    /// and give two triangles, three points in a row with one above them give two, and three points
    /// on one line give none. A triangle takes three entries in the list.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 0, 4, 0, 4, 4, 0, 4)]
    [InlineData(2, 0, 0, 1, 0, 2, 0, 1, 5)]
    [InlineData(0, 0, 0, 1, 1, 2, 2)]
    public void Points_on_a_circle_or_a_line_are_triangulated(int triangles, params int[] points) =>
        Assert.Equal(3 * triangles, Triangulation.Of(points.Chunk(2).Select(point => new Vector2(point[0], point[1]))).Triangles.Count);

    [Fact]
    public void An_edge_has_no_direction_and_two_different_ends()
    {
        Assert.Equal(new RoomSeparationTest.Edge(3, 7), new RoomSeparationTest.Edge(7, 3));
        Assert.Equal("Self loop", Assert.Throws<ArgumentException>(() => new RoomSeparationTest.Edge(3, 3)).Message);
    }

    [Fact]
    public void Sizes_scatter_as_they_should_and_halves_go_to_even()
    {
        Random random = new(1);
        Vector2[] sizes = [.. Enumerable.Range(0, 5000).Select(_ => random.Gaussian2(mean: 5, stdDev: 3))];

        // With 5000 values the mean strays by about 3 / √5000 = 0.04, so 0.2 leaves ample room.
        Assert.Equal(5, sizes.Average(size => size.X), tolerance: 0.2);
        Assert.Equal(3, Math.Sqrt(sizes.Average(size => Math.Pow(size.Y - 5, 2))), tolerance: 0.2);
        Assert.Equal(new(2, -4), new Vector2(2.5f, -3.5f).Round());
    }

    /// <summary>By another method, over all pairs: the sum of its squared lengths.</summary>
    static float ShortestTree(Vector3[] points)
    {
        // Grows the tree from the first point and joins the nearest outside point each time: 0, 1
        // and 3 on a line give 1 + 4 = 5. The points must be different and at least one, because
        // Except drops duplicates and the loop would run out of points before reaching the count.
        List<Vector3> joined = [points[0]];
        float sum = 0;
        while (joined.Count < points.Length)
        {
            (Vector3 nearest, float length) = points.Except(joined)
                .Select(point => (point, joined.Min(other => Vector3.DistanceSquared(point, other)))).MinBy(way => way.Item2);
            joined.Add(nearest);
            sum += length;
        }
        return sum;
    }
}
