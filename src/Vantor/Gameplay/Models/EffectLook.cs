namespace Vantor.Gameplay.Models;

/// <summary>What an <see cref="Effect"/> is made of; every ingredient may be missing.</summary>
public sealed record EffectLook(float Seconds, string? Model = null)
{
    public float Scale { get; init; } = 1;

    /// <summary>For a flat model, which would be a line from the side.</summary>
    public bool FacesCamera { get; init; }

    /// <summary>The styles of its particles.</summary>
    public IReadOnlyList<string> Particles { get; init; } = [];

    public float Density { get; init; } = 1;

    /// <summary>The particles that fly out all at once when it starts.</summary>
    public (string Style, int Count)? Burst { get; init; }

    /// <summary>Where the particles come from, in metres above the effect's place.</summary>
    public float Height { get; init; } = 1;

    public Colour? Light { get; init; }

    public float LightStrength { get; init; } = 3;

    /// <summary>The audio event of its start.</summary>
    public string Sound { get; init; } = "";
}
