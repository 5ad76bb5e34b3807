namespace Engine;

/// <summary>The box or disc that something covers of the ground.</summary>
/// <param name="Centre">The world's x and z.</param>
/// <param name="Size">Along its own x and z; a disc's diameter is the first.</param>
/// <param name="Yaw">Radians from +z towards +x.</param>
public readonly record struct Footprint(Vector2 Centre, Vector2 Size, float Yaw, bool IsRound)
{
    public Area Bounds
    {
        get
        {
            (float sin, float cos) = MathF.SinCos(Yaw);
            Vector2 extent = IsRound ? new(Size.X) : (MathF.Abs(cos) * Size) + (MathF.Abs(sin) * new Vector2(Size.Y, Size.X));
            return new(Centre - (extent / 2), Centre + (extent / 2));
        }
    }

    public static Footprint Box(Vector3 centre, float width, float depth, float yaw = 0) =>
        new(centre.Flat(), new(width, depth), yaw, IsRound: false);

    public static Footprint Disc(Vector3 centre, float radius) => new(centre.Flat(), new(radius * 2), Yaw: 0, IsRound: true);

    /// <summary>0 for a point inside.</summary>
    public float DistanceTo(Vector2 point) => new Silhouette(this).DistanceTo(point);
}
