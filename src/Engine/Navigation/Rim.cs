namespace Engine;

/// <summary>A straight border of walkable ground that isn't parallel to z, as a function of x.</summary>
readonly record struct Rim(double Slope, double Offset)
{
    public static Rim Through(Vector2 one, Vector2 other)
    {
        double slope = ((double)other.Y - one.Y) / ((double)other.X - one.X);
        return new(slope, one.Y - (slope * one.X));
    }

    public double At(double x) => (Slope * x) + Offset;

    /// <summary>The x at which two rims cross; not finite for parallel ones.</summary>
    public double Meets(Rim other) => (other.Offset - Offset) / (Slope - other.Slope);
}
