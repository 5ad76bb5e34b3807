namespace Engine;

/// <summary>A trapezoid of walkable ground. Its south and north are blocked all along; ways lead on only through its west and east.</summary>
sealed class Patch(float west, float east, Rim south, Rim north)
{
    public float West => west;

    public float East { get; set; } = east;

    public Rim South => south;

    public Rim North => north;

    public List<Passage> WestPassages { get; } = [];

    public List<Passage> EastPassages { get; } = [];

    /// <summary>The same for all patches between which there is a way.</summary>
    public int Region { get; set; }

    public Area Bounds => new(
        new(West, (float)Math.Min(south.At(West), south.At(East))), new(East, (float)Math.Max(north.At(West), north.At(East))));

    /// <summary>Anticlockwise from the south-west.</summary>
    public Vector2[] Corners => [On(south, West), On(south, East), On(north, East), On(north, West)];

    public Vector2 Nearest(Vector2 point)
    {
        float x = Math.Clamp(point.X, West, East);
        if (point.Y < south.At(x))
            return NearestOn(south, point);
        return point.Y > north.At(x) ? NearestOn(north, point) : point with { X = x };
    }

    static Vector2 On(Rim rim, double x) => new((float)x, (float)rim.At(x));

    Vector2 NearestOn(Rim rim, Vector2 point)
    {
        double foot = (point.X + (rim.Slope * (point.Y - rim.Offset))) / (1 + (rim.Slope * rim.Slope));
        Area bounds = Bounds;   // rounding may let a steep rim run on past the other one
        return Vector2.Min(Vector2.Max(On(rim, Math.Clamp(foot, West, East)), bounds.Min), bounds.Max);
    }
}
