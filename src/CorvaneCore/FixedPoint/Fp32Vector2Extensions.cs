namespace CorvaneCore.FixedPoint;

/// <summary>Leads from the plane of a fight back to the scene. No result of a fight may depend on it.</summary>
public static class Fp32Vector2Extensions
{
    public static Vector2 ToVector2(this Fp32Vector2 v) => new(v.X.ToFloat(), v.Y.ToFloat());
}
