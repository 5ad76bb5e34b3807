namespace Engine;

/// <summary>A flat image that lies on the ground at its object and turns and scales with it.</summary>
public sealed class DecalView : Component
{
    /// <summary>Images that need no file: a spot with a soft edge, a filled circle and a thin circle.</summary>
    public const string Glow = "", Disc = "disc", Ring = "ring";

    /// <summary>One of the shapes above, or the path of a picture in the content without its ending.</summary>
    public string Image { get; set; } = Glow;

    /// <summary>Width and length in metres.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public Colour Colour { get; set; } = Colour.White;
}
