/*
 * Tints the vertices of a level's models by where they lie on its floors and paths. The
 * constructor measures the distance fields once: how far a place is from the floor's border and,
 * if there are paths, how far from a path. Paint reads them for the vertices of ground models,
 * while walls are shaded by height and things beyond an outdoor floor by one constant. The fields
 * are laid out in the level's x and z, so vertices must come in world coordinates.
 */
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Stages;

/// <summary>Paints what no single model can know into its colours: the shade of the walls around it, dappled light, trodden paths.</summary>
sealed class LevelPainting
{
    const float Margin = 4, DarkestFloor = 0.5f, DarkestWall = 0.6f, WallShadeHeight = 1.3f, BeyondTheFloor = 0.75f;

    static readonly Vector4 Earth = new Colour(148, 127, 106).ToShares();

    readonly IReadOnlyCollection<Area> _floors;
    readonly IReadOnlyCollection<(Vector2 From, Vector2 To)> _paths;
    readonly DistanceField _toBorder;
    readonly DistanceField? _toPath;
    readonly float _pathWidth;

    public LevelPainting(LevelPlan plan)
    {
        (_floors, _paths, _pathWidth, IsOutdoors) = (plan.Floors, plan.Paths, plan.PathWidth, plan.IsOutdoors);
        // Without floors a default area stands in, so that there is still something to grow.
        Area all = Area.Around(_floors.DefaultIfEmpty()).Grow(Margin);
        _toBorder = new(all, isMarked: true);
        foreach (Area floor in _floors)
            _toBorder.Unmark(floor);
        _toBorder.Measure();
        if (_paths.Count == 0)
            return;
        _toPath = new(all, isMarked: false);
        foreach (var (from, to) in _paths)
            _toPath.Mark(from, to);
        _toPath.Measure();
    }

    public bool IsOutdoors { get; }

    /// <summary>
    /// Compares by reference: Scenery keeps this painting only while the plan hands out the very
    /// same collections.
    /// </summary>
    public bool Follows(LevelPlan plan) => ReferenceEquals(plan.Floors, _floors) && ReferenceEquals(plan.Paths, _paths);

    public bool IsFloor(Vector2 place) => _toBorder.At(place) > 0.25f;

    /// <summary>Takes the vertices of a model that are already in the world.</summary>
    public void Paint(ModelView view, Span<Vertex> vertices)
    {
        bool isGround = view.Model.Contains("floor") || view.Model.StartsWith("grass", StringComparison.Ordinal) || view.Model == "river";
        bool isWall = view.Model.Contains("wall") || view.Model.Contains("corner");
        // Other models are painted only outdoors and off the floor, judged by their position as a
        // whole.
        if (!isGround && !isWall && (!IsOutdoors || IsFloor(new(view.Position.X, view.Position.Z))))
            return;
        foreach (ref Vertex vertex in vertices)
        {
            Vector4 paint = vertex.Paint.ToShares();
            paint = isGround ? PaintGround(paint, vertex.Point) : Darken(paint, isWall ? LightOnWall(vertex.Point.Y) : BeyondTheFloor);
            vertex = vertex with { Paint = Colour.FromShares(paint) };
        }
    }

    /// <summary>Shade is a little blue.</summary>
    static Vector4 Darken(Vector4 paint, float light) => paint * new Vector4(light, light, MathF.Sqrt(light), 1);

    /// <summary>
    /// Gives 0.6 at the foot, 0.8 at a height of 0.65 and full light from 1.3 up.
    /// </summary>
    static float LightOnWall(float height) => float.Lerp(DarkestWall, 1, Math.Clamp(height / WallShadeHeight, 0, 1));

    /// <summary>Broad patches with small spots of sun in them; the waves have no common period.</summary>
    static float Dapple(Vector2 at)
    {
        float patches = MathF.Sin((0.47f * at.X) + (1.6f * MathF.Cos(0.39f * at.Y)));
        float spots = MathF.Cos((1.3f * at.X) - (0.55f * at.Y)) * MathF.Cos((1.2f * at.Y) + (0.6f * at.X));
        return 0.87f + (0.11f * patches) + (0.14f * MathF.Max(spots, 0));
    }

    Vector4 PaintGround(Vector4 paint, Vector3 point)
    {
        Vector2 at = new(point.X, point.Z);
        // Half light at the border: outdoors, a distance of 1 gives 0.75 and 2 or more gives 1.
        float light = float.Lerp(DarkestFloor, 1, MathF.Min(1, _toBorder.At(at) / (IsOutdoors ? 2 : 1.35f)));
        if (_toPath is not null && point.Y < 0.002f)   // tufts and stones keep their colours
        {
            Vector2 winding = 0.45f * new Vector2(MathF.Sin(0.9f * at.Y), MathF.Cos(0.8f * at.X));
            // Earth gives way over 0.8 around the path's edge: with a width of 2 it is pure up to
            // 0.6, half at 1 and gone from 1.4.
            paint = Vector4.Lerp(Earth, paint, Math.Clamp(0.5f + ((_toPath.At(at + winding) - (_pathWidth / 2)) / 0.8f), 0, 1));
        }
        return Darken(paint, IsOutdoors ? light * Dapple(at) : light);
    }
}
