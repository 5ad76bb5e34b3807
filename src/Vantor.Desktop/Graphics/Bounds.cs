/*
 * An immutable box: joining, growing or transforming gives a new one, which can then be tested
 * against rays, points or a Frustum.
 */
namespace Vantor.Desktop.Graphics;

/// <summary>A box along the axes.</summary>
readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>
    /// Inside out, so that joining it with a box gives exactly that box.
    /// </summary>
    public static readonly Bounds Empty = new(new(float.MaxValue), new(float.MinValue));

    public Vector3 Middle => (Min + Max) / 2;

    public Vector3 HalfSize => (Max - Min) / 2;

    public static Bounds Around(Vector3 middle, float radius) => new(middle - new Vector3(radius), middle + new Vector3(radius));

    public Bounds Join(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public Bounds Grow(float margin) => new(Min - new Vector3(margin), Max + new Vector3(margin));

    /// <summary>The box around this one after it was moved, turned and scaled.</summary>
    public Bounds Transform(in Matrix4x4 matrix)
    {
        Vector3 middle = Vector3.Transform(Middle, matrix), half = HalfSize;
        // Adds up how far each turned half axis can reach. A unit cube turned by 45 degrees about
        // Y reaches 0.707 along X instead of 0.5.
        Vector3 reach = ((Vector4.Abs(matrix.X) * half.X) + (Vector4.Abs(matrix.Y) * half.Y) + (Vector4.Abs(matrix.Z) * half.Z)).AsVector3();
        return new(middle - reach, middle + reach);
    }

    public bool IsHitBy(Ray ray)
    {
        Vector3 toMin = (Min - ray.Start) / ray.Direction, toMax = (Max - ray.Start) / ray.Direction;
        Vector3 entry = Vector3.Min(toMin, toMax), exit = Vector3.Max(toMin, toMax);
        // The ray is inside between its last entry and its first exit. The 0 rules out boxes
        // behind its start.
        return MathF.Max(MathF.Max(entry.X, entry.Y), MathF.Max(entry.Z, 0)) <= MathF.Min(MathF.Min(exit.X, exit.Y), exit.Z);
    }

    /// <summary>
    /// Gives 0 for a point inside.
    /// </summary>
    public float SquaredDistanceTo(Vector3 point) => Vector3.DistanceSquared(point, Vector3.Clamp(point, Min, Max));
}
