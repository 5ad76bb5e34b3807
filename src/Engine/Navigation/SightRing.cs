using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What an eye sees all round: for each direction, the distance at which a wall or the eye's own reach ends the view.</summary>
public sealed class SightRing(IEnumerable<Footprint> walls)
{
    public const int Directions = 256;

    /// <summary>The metres over which the view dims before it ends: inside a wall, and at the eye's reach.</summary>
    const float DimInWall = 0.4f, DimAtReach = 1.5f;

    /// <summary>Walls count as this much larger, in metres, which closes the joints between them.</summary>
    const float Mortar = 0.001f;

    const float Angle = MathF.Tau / Directions;

    static readonly Vector2[] Headings = [.. Enumerable.Range(0, Directions).Select(direction => GroundPlane.Heading(direction * Angle))];

    readonly List<Silhouette> _walls = [.. walls.Select(wall => new Silhouette(wall))];
    readonly float[] _distances = new float[Directions];
    bool _haveWallsChanged = true;

    /// <summary>In metres, clockwise from +z over +x. A wall is seen through to its back, so that it is lit itself.</summary>
    public ReadOnlySpan<float> Distances => _distances;

    public Vector3 Eye { get; private set; }

    public float Radius { get; private set; }

    /// <summary>Counts the looks that saw something new.</summary>
    public int Version { get; private set; }

    public void Add(Footprint wall)
    {
        _haveWallsChanged = true;
        _walls.Add(new(wall));
    }

    /// <summary>Takes away one wall of this shape and place.</summary>
    public void Remove(Footprint wall)
    {
        int found = _walls.FindLastIndex(standing => standing.Footprint == wall);
        _walls.RemoveAt(found >= 0 ? found : throw new ArgumentException($"{wall} was never added."));
        _haveWallsChanged = true;
    }

    public void Look(Vector3 eye, float radius)
    {
        eye.Y = 0;
        if (eye == Eye && radius == Radius && !_haveWallsChanged)
            return;
        (Eye, Radius, _haveWallsChanged) = (eye, radius, false);
        Version++;
        _distances.AsSpan().Fill(radius);
        foreach (ref readonly Silhouette wall in CollectionsMarshal.AsSpan(_walls))
        {
            Vector2 toWall = wall.Footprint.Centre - eye.Flat();
            if (toWall.Length() - wall.Reach < radius && wall.DistanceTo(eye.Flat()) > 0)
                CastShadow(wall, toWall);
        }
    }

    public bool Sees(Vector3 point)
    {
        Vector2 way = (point - Eye).Flat();
        return way.Length() < _distances[Wrap((int)MathF.Round(DirectionOf(way)))];
    }

    /// <summary>1 in plain sight, 0 out of it, and between them at the soft edges.</summary>
    internal float Clarity(Vector2 point)
    {
        Vector2 way = point - Eye.Flat();
        float distance = way.Length(), inReach = Ramp((Radius - distance) / DimAtReach);
        if (inReach == 0)
            return 0;
        float direction = DirectionOf(way), before = MathF.Floor(direction);
        return inReach * float.Lerp(Unblocked((int)before), Unblocked((int)before + 1), direction - before);

        float Unblocked(int ray) => Ramp((_distances[Wrap(ray)] - distance) / DimInWall);
    }

    /// <summary>The yaw in rays, true to a thousandth of one. The fog asks for a thousand cells a frame, too often for a real arc tangent.</summary>
    static float DirectionOf(Vector2 way)
    {
        float x = MathF.Abs(way.X), z = MathF.Abs(way.Y);
        float slope = x + z == 0 ? 0 : (x - z) / (x + z), square = slope * slope;
        float offDiagonal = slope * (0.999866f + (square * (-0.3302995f + (square * (0.180141f + (square * (-0.085133f + (square * 0.0208351f))))))));
        float offAxis = (Directions / 8) + (offDiagonal * (1 / Angle));
        return MathF.CopySign(way.Y < 0 ? (Directions / 2) - offAxis : offAxis, way.X);
    }

    static float Ramp(float value) => Math.Clamp(value, 0, 1);

    static int Wrap(int direction) => direction & (Directions - 1);

    /// <summary>Tries the directions that meet the circle around a wall; from inside that circle, all.</summary>
    void CastShadow(in Silhouette wall, Vector2 toWall)
    {
        float distance = toWall.Length(), spread = distance > wall.Reach ? MathF.Asin(wall.Reach / distance) : MathF.PI;
        int middle = (int)MathF.Round(DirectionOf(toWall)), toEachSide = (int)(spread / Angle) + 1;
        for (int direction = middle - toEachSide; direction <= middle + toEachSide; direction++)
        {
            int ray = Wrap(direction);
            if (_distances[ray] < distance - wall.Reach)
                continue;   // a nearer wall hides this one

            Stretch inside = wall.Pierce(Eye.Flat(), Headings[ray], Mortar);
            if (!inside.IsEmpty && inside.Leave < _distances[ray])
                _distances[ray] = inside.Leave;
        }
    }
}
