namespace Engine;

/// <summary>Shows a model at its object, posed by the animators of that object, or else playing its "Idle" clip if it has one.</summary>
public sealed class ModelView : Component
{
    /// <summary>The name of a file in the content's "models", without its ending.</summary>
    public string Model { get; set; } = "";

    /// <summary>Which of the model's meshes are shown; null for all of them.</summary>
    public IReadOnlyCollection<string>? Parts { get; set; }

    /// <summary>Multiplies the paint. An alpha below 255 makes the model transparent.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>Multiplies the paint of single parts, on top of <see cref="Tint"/>.</summary>
    public Dictionary<string, Colour> TintOf { get; } = [];

    /// <summary>Covers the lit model as much as its alpha says: a hit, a healing.</summary>
    public Colour Flash { get; set; } = Colour.Clear;

    /// <summary>A shining line in place of the dark one around it; clear for the usual one.</summary>
    public Colour Outline { get; set; } = Colour.Clear;

    /// <summary>Of the soft disc below it, in metres. A glowing model without one is an effect, with no shadow or dark outline.</summary>
    public float ShadowRadius { get; set; } = 0.5f;

    /// <summary>
    /// Scenery: a window merges it with its neighbours, which makes it nearly free to draw.
    /// It may still be hidden, moved or destroyed now and then, but not in every frame.
    /// </summary>
    public bool IsStill { get; set; }

    /// <summary>The player must not lose sight of it: whatever <see cref="GivesWay"/> fades while it stands before this.</summary>
    public bool MustBeSeen { get; set; }

    /// <summary>For what is tall enough to hide somebody: an arch, a tree, a house.</summary>
    public bool GivesWay { get; set; }
}
