namespace Vantor.LevelGenerator.Layout;

/// <summary>A body of a <see cref="DiscWorld"/>. All weigh the same, and none turns or rubs.</summary>
sealed class Disc(float radius, bool isFixed)
{
    public readonly float Radius = radius;

    /// <summary>Its share in giving way: 1, or 0 if it is fixed.</summary>
    public readonly float Mobility = isFixed ? 0 : 1;

    public Vector2 Position, Velocity, Force;
}
