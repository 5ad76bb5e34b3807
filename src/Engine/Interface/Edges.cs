namespace Engine;

/// <summary>A width for each side of a box: one number for all, two for the sides and for top and bottom, or four.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float sides, float topAndBottom) : this(sides, topAndBottom, sides, topAndBottom) { }

    public Vector2 Sum => new(Left + Right, Top + Bottom);

    public static implicit operator Edges(float width) => new(width, width);
}
