/*
 * Checks the arithmetic behind the map without running a game. WorldMap sets the zoom limits and
 * builds a MapView, MapView converts between world and map, and FloorOutline traces the edges of
 * floor boxes. The expected numbers follow from the hand-made Tuning, so a changed value there
 * shifts them.
 */
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Sight;

namespace Vantor.Tests.Gameplay.Sight;

public class MapGeometryTests
{
    static readonly MapTweakable Tuning =
        new() { MinZoomLevel = 1, VisionRadius = 10, MapPaddingWorldUnits = 10, MinZoomIconScale = 1, MaxZoomIconScale = 2 };

    /// <summary>With its padding the map is 100 metres on each side.</summary>
    static WorldMap Level(float yaw = 0) => new(new(new(0, 0), new(80, 40)), yaw, hero: new(10, 0, 10), Tuning);

    [Fact]
    public void The_overview_widens_with_what_was_visited_and_is_centred_on_it()
    {
        // Sight of radius 10 covers 20 of the 100 metres, hence level 5 for both limits. After the
        // visit x runs from 0 to 50, so the lower limit falls to 100 / 50 = 2, and a metre takes
        // 900 / 100 * 2 = 18 units.
        WorldMap map = Level();
        Assert.Equal((5, 5), (map.MinZoomLevel, map.MaxZoomLevel));

        map.Visit(new(40, 0, 10));
        MapView view = map.Overview(pictureHeight: 900);

        Assert.Equal((new Vector2(25, 10), 2, 18), (view.Centre, view.Zoom, view.UnitsPerMetre));
        Assert.Equal([2, 3, 5], new float[] { 0, 3, 9 }.Select(map.ClampZoomLevel));
        // Level 3 is halfway between the tuned minimum 1 and the maximum 5, not between the
        // widened 2 and 5.
        Assert.Equal([1, 1.5f, 2], new float[] { 0.5f, 3, 5 }.Select(map.IconScaleAt));
    }

    [Fact]
    public void Where_the_limits_cross_the_lower_one_holds_and_a_tiny_level_keeps_its_icons()
    {
        // Only the padding is left, 20 metres, and 20 / 20 puts the upper limit at 1, below the
        // tuned 3.
        var map = new WorldMap(default, 0, default, Tuning with { MinZoomLevel = 3 });

        Assert.Equal((1, 3, 3, 1), (map.MaxZoomLevel, map.ClampZoomLevel(0), map.ClampZoomLevel(9), map.IconScaleAt(3)));
    }

    [Fact]
    public void What_lies_ahead_of_the_camera_is_up()
    {
        // 2 * 5 gives 10 units per metre, and up is negative Y, so 3 metres east land at -30.
        var lookingEast = new MapView(new(5, 5), Zoom: 2, Yaw: MathF.PI / 2, BaseScale: 5);

        Assert.True(Vector2.Distance(new(0, -30), lookingEast.WorldToMap(new(8, 0, 5))) < 0.001f);
        Assert.True(Vector3.Distance(new(5, 0, 1), lookingEast.MapToWorld(new(40, 0))) < 0.001f);
    }

    [Fact]
    public void Zooming_keeps_the_place_under_the_pointer_and_at_its_limit_moves_nothing()
    {
        WorldMap map = Level(yaw: 0.7f);
        map.VisitAll();
        MapView view = map.Overview(900);
        var pointer = new Vector2(300, -120);

        MapView nearer = map.ZoomAt(view, pointer, 1.5f);

        Assert.Equal(2.5f, nearer.Zoom);
        Assert.True(Vector3.Distance(view.MapToWorld(pointer), nearer.MapToWorld(pointer)) < 0.001f);
        Assert.Equal(view, map.ZoomAt(view, pointer, -1));
    }

    [Theory]
    [InlineData(1, 40, new float[] { 0, 0, 10, 5, 0, 5.001f, 5, 10 })]   // a corner, joined by a hair
    [InlineData(1, 36, new float[] { 0, 0, 6, 6, 3, 3, 9, 9 })]   // overlapping
    [InlineData(2, 80, new float[] { 0, 0, 15, 5, 0, 10, 15, 15, 0, 5, 5, 10, 10, 5, 15, 10 })]   // a ring
    [InlineData(2, 40, new float[] { 0, 0, 5, 5, 5, 5, 10, 10 })]   // corner to corner
    public void The_outline_runs_around_floors_and_never_between_them(int lines, float length, float[] floors)
    {
        IReadOnlyList<Vector2[]> outline = FloorOutline.Trace(floors.Chunk(4).Select(box => new Area(new(box[0], box[1]), new(box[2], box[3]))));

        Assert.Equal(lines, outline.Count);
        Assert.All(outline, line => Assert.Equal(line[0], line[^1]));
        // The repeated first point makes the sum include the closing edge; the ring has 60 outside
        // and 20 around its hole.
        Assert.Equal(length, outline.Sum(line => line.Zip(line.Skip(1), Vector2.Distance).Sum()));
    }
}
