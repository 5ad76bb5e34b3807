namespace Engine;

/// <summary>A rectangle of the ground along the axes. The Y of its corners is the world's z.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Max)
{
    public Vector2 Size => Max - Min;

    public Vector2 Centre => (Min + Max) / 2;

    /// <summary>The smallest that holds them all.</summary>
    public static Area Around(IEnumerable<Area> areas) => areas.Aggregate((all, next) => all.With(next.Min).With(next.Max));

    public Area With(Vector2 point) => new(Vector2.Min(Min, point), Vector2.Max(Max, point));

    public Area Grow(float margin) => new(Min - Vector2.Create(margin), Max + Vector2.Create(margin));

    /// <summary>Its border counts.</summary>
    public bool Contains(Vector2 point) => Vector2.LessThanOrEqualAll(Min, point) && Vector2.LessThanOrEqualAll(point, Max);

    /// <summary>Two that only share a border don't.</summary>
    public bool Overlaps(Area other) => Vector2.LessThanAll(Min, other.Max) && Vector2.LessThanAll(other.Min, Max);
}
