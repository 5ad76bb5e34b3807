namespace Engine;

/// <summary>A soft-edged line through points, which count from the element's top left corner.</summary>
public sealed class Stroke : Element
{
    /// <summary>A line that ends where it began is closed.</summary>
    public IReadOnlyList<Vector2> Points { get; set; } = [];

    public float Thickness { get; set; } = 2;
    public Colour Colour { get; set; } = Colour.White;
}
