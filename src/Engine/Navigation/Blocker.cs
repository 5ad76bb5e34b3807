namespace Engine;

/// <summary>Where the middle of a walker can't be: an obstacle, or a hole in the floor, widened by the walker's radius. It is convex.</summary>
sealed class Blocker
{
    /// <summary>Corners lie on a grid with this many steps to a metre, so that walls in a row have exactly the same face.</summary>
    const float Grain = 1024;

    /// <summary>How far, in metres, a straight way may graze it. That covers the grid and rounding.</summary>
    const float Graze = 0.005f;

    const int SidesOfDisc = 12, SidesOfBox = 8;

    readonly Vector2[] _corners;   // clockwise
    readonly Vector2[] _outwards;

    public Blocker(Footprint footprint, float walkerRadius)
    {
        Footprint = footprint;
        _corners = Outline(footprint, walkerRadius);
        _outwards = new Vector2[_corners.Length];
        Bounds = new(_corners[0], _corners[0]);
        for (int i = 0; i < _corners.Length; i++)
        {
            Vector2 from = _corners[i], to = _corners[(i + 1) % _corners.Length];
            _outwards[i] = (from - to).Right().Unit();
            Bounds = Bounds.With(from);
            if (from.X != to.X)
                Sides.Add(new(MathF.Min(from.X, to.X), MathF.Max(from.X, to.X), Rim.Through(from, to), FacesNorth: to.X > from.X));
        }
    }

    public Footprint Footprint { get; }

    public Area Bounds { get; }

    /// <summary>All but those that run along z.</summary>
    public List<Side> Sides { get; } = new(SidesOfBox);

    public static float Snap(double coordinate) => (float)(Math.Round(coordinate * Grain) / Grain);

    /// <summary>Its borders at an x inside its bounds that is no corner's.</summary>
    public (Rim South, Rim North) RimsAt(double x)
    {
        (Rim South, Rim North) rims = default;
        foreach (Side side in Sides)
        {
            if (side.West < x && x <= side.East)
                (side.FacesNorth ? ref rims.North : ref rims.South) = side.Rim;
        }
        return rims;
    }

    /// <summary>The share of a step that is free of this blocker.</summary>
    public float FreeShare(Vector2 from, Vector2 step)
    {
        Stretch inside = new(0, 1);
        for (int i = 0; i < _corners.Length && !inside.IsEmpty; i++)
            inside = inside.Below(-Graze, Vector2.Dot(from - _corners[i], _outwards[i]), Vector2.Dot(step, _outwards[i]));
        return inside.IsEmpty ? 1 : inside.Enter;
    }

    /// <summary>A regular polygon around the walker's circle; for a box, each quarter of it is moved out to a corner.</summary>
    static Vector2[] Outline(Footprint footprint, float walkerRadius)
    {
        var corners = new Vector2[footprint.IsRound ? SidesOfDisc : SidesOfBox];
        float half = MathF.PI / corners.Length;
        float radius = (walkerRadius + (footprint.IsRound ? footprint.Size.X / 2 : 0)) / MathF.Cos(half);
        Vector2 ahead = footprint.IsRound ? Vector2.UnitY : GroundPlane.Heading(footprint.Yaw);
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 own = GroundPlane.Heading(half * ((2 * i) + 1)) * radius;
            if (!footprint.IsRound)
                own += Vector2.CopySign(footprint.Size / 2, own);
            Vector2 corner = footprint.Centre + (ahead.Right() * own.X) + (ahead * own.Y);
            corners[i] = new(Snap(corner.X), Snap(corner.Y));
        }
        return corners;
    }

    public readonly record struct Side(float West, float East, Rim Rim, bool FacesNorth);
}
