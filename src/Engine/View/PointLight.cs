namespace Engine;

/// <summary>A light at its object that fades towards the end of its range and casts no shadow.</summary>
public sealed class PointLight : Component
{
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>A torch has 3.6, a faint glow 1.</summary>
    public float Strength { get; set; } = 1;

    /// <summary>In metres.</summary>
    public float Range { get; set; } = 8;

    /// <summary>The share by which its strength wavers; a torch has 0.12.</summary>
    public float Flicker { get; set; }

    /// <summary>Whether the air around it glows. Off for a light without a visible source, such as the one that follows the hero.</summary>
    public bool HasHalo { get; set; } = true;
}
