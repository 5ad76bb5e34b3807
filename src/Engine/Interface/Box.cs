namespace Engine;

/// <summary>An upright rectangle; y grows downwards.</summary>
public readonly record struct Box(Vector2 Corner, Vector2 Size)
{
    public static Box Unit => new(Vector2.Zero, Vector2.One);

    public Vector2 Middle => At(new(0.5f));

    /// <summary>The bottom right corner.</summary>
    public Vector2 End => Corner + Size;

    public static Box Between(Vector2 one, Vector2 other) => new(Vector2.Min(one, other), Vector2.Abs(other - one));

    public static Box Around(Vector2 middle, Vector2 size) => new(middle - (size / 2), size);

    /// <summary>The point at a share of width and height.</summary>
    public Vector2 At(Vector2 share) => Corner + (Size * share);

    public bool Contains(Vector2 point) => Vector2.GreaterThanOrEqualAll(point, Corner) && Vector2.LessThanAll(point, End);

    /// <summary>What both cover; without width or height when they lie apart.</summary>
    public Box Overlap(Box other)
    {
        var corner = Vector2.Max(Corner, other.Corner);
        return new(corner, Vector2.Max(Vector2.Min(End, other.End) - corner, Vector2.Zero));
    }

    /// <summary>Smaller by a width on each side; negative widths make it larger.</summary>
    public Box Inside(Edges edges) => new(Corner + new Vector2(edges.Left, edges.Top), Size - edges.Sum);
}
