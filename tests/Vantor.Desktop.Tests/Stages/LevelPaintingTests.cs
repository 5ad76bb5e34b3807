/*
 * Paints a single grass vertex by a level plan and checks the colour that comes out, for the shade
 * along the level's border and for trodden paths. Painted builds the painting anew for each point,
 * so the cases don't affect each other.
 */
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Tests.Stages;

public class LevelPaintingTests
{
    static readonly Colour Grass = new(60, 160, 60);
    /// <summary>
    /// The rooms share the edge at x = 0, so that the border of the level runs around both, from
    /// -10 to 10.
    /// </summary>
    static readonly Area[] TwoRooms = [new(new(-10, 0), new(0, 10)), new(new(0, 0), new(10, 10))];

    [Theory]
    [InlineData(0, 5, false)]   // where the two rooms meet
    [InlineData(-8, 5, false)]
    [InlineData(-10, 5, true)]
    [InlineData(9.9f, 5, true)]
    [InlineData(3, 0, true)]
    [InlineData(3, 10, true)]
    public void Floor_is_shaded_along_the_border_of_the_level_only(float x, float z, bool isShaded)
    {
        Colour paint = Painted(new() { Floors = TwoRooms }, new(x, 0, z));

        Assert.InRange(paint.Green, isShaded ? 80 : 160, isShaded ? 105 : 160);
    }

    [Fact]
    public void A_path_is_trodden_into_the_ground_but_not_into_what_grows_on_it()
    {
        var plan = new LevelPlan { Floors = TwoRooms, Paths = [(new(-8, 5), new(8, 5))] };

        Assert.InRange(Painted(plan, new(2, 0, 5)).Red, 140, 150);
        // Only 0.1 above the ground the grass keeps its colour; the next point is on the ground
        // but 3 away from the path.
        Assert.Equal(Grass, Painted(plan, new(2, 0.1f, 5)));
        Assert.Equal(Grass, Painted(plan, new(2, 0, 8)));
    }

    static Colour Painted(LevelPlan plan, Vector3 point)
    {
        Vertex[] vertices = [new() { Point = point, Paint = Grass }];
        // Paint changes the vertices in place.
        new LevelPainting(plan).Paint(new() { Model = "forest_floor_grass" }, vertices);
        return vertices[0].Paint;
    }
}
