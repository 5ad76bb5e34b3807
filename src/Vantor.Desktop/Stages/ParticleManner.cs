namespace Vantor.Desktop.Stages;

/// <summary>How the particles of one style look and move. Lengths are in metres, times in seconds.</summary>
sealed record ParticleManner(string Young, string Old, float Size, float Life, float PerSecond)
{
    /// <summary>Those that live as long as this fill the air, and are there from the first frame on.</summary>
    const float LingeringLife = 2.5f;

    public static readonly IReadOnlyDictionary<string, ParticleManner> OfStyle = new Dictionary<string, ParticleManner>
    {
        [ParticleStyles.Flame] = new("#ff9433cc", "#ff290d00", 0.29f, 0.55f, 26) { Drift = new(0, 1.2f, 0), Radius = 0.07f, Scatter = 0.25f },
        [ParticleStyles.Embers] = new("#ffb34dff", "#ff401a00", 0.055f, 1.8f, 5) { Drift = new(0, 0.9f, 0), Radius = 0.25f, Scatter = 0.6f },
        [ParticleStyles.Smoke] = new("#8080a640", "#66669900", 0.45f, 2.6f, 5) { Drift = new(0.25f, 0.75f, 0), Growth = 2, Cover = 0.6f },
        [ParticleStyles.Sparks] = new("#fff2b3ff", "#ff802600", 0.09f, 0.35f, 60) { Scatter = 4.5f, Fall = 7 },
        [ParticleStyles.Explosion] = new("#ffc45ae6", "#e6260d00", 0.5f, 0.5f, 60) { Drift = new(0, 1.2f, 0), Scatter = 4, Growth = 1.5f },
        [ParticleStyles.Splash] = new("#d9f2ffe6", "#66b3ff00", 0.1f, 0.7f, 24) { Drift = new(0, 3, 0), Radius = 0.2f, Scatter = 1.2f, Fall = 9 },
        [ParticleStyles.Puff] = new("#b3a9b880", "#80789000", 0.25f, 0.6f, 12) { Drift = new(0, 0.4f, 0), Scatter = 1.2f, Growth = 2.2f, Cover = 1 },
        [ParticleStyles.Magic] = new("#8cccffe6", "#804dff00", 0.12f, 0.9f, 22) { Drift = new(0, 0.5f, 0), Radius = 0.3f, Scatter = 0.5f },
        [ParticleStyles.Portal] = new("#99e6ffe6", "#804dff00", 0.11f, 1.5f, 34) { Drift = new(0, 0.9f, 0), Radius = 1, Swirl = 2.6f },
        [ParticleStyles.Heal] = new("#b3ffb3e6", "#33e68000", 0.13f, 1.1f, 26) { Drift = new(0, 1.6f, 0), Radius = 0.6f, Swirl = 2 },
        [ParticleStyles.Poison] = new("#99e633b3", "#598c2600", 0.16f, 1.3f, 12) { Drift = new(0, 0.7f, 0), Radius = 0.45f, Growth = 1.6f },
        [ParticleStyles.Glitter] = new("#fff2bfff", "#ffb33300", 0.08f, 1, 10) { Drift = new(0, 0.45f, 0), Radius = 0.5f, Scatter = 0.3f },
        [ParticleStyles.Dust] = new("#9999e640", "#9999e600", 0.05f, 6, 7) { Drift = new(0.06f, 0.04f, 0), Radius = 7, Scatter = 0.1f },
        [ParticleStyles.Fireflies] = new("#fff280e6", "#ccff6600", 0.08f, 4, 5) { Drift = new(0, 0.08f, 0), Radius = 9, Scatter = 0.4f },
        [ParticleStyles.Petals] = new("#ffedf2bf", "#ffb3cc00", 0.11f, 4, 18) { Drift = new(0.25f, -0.8f, 0), Radius = 7, Growth = 0.8f },
    };

    public Vector4 YoungColour { get; } = Colour.Parse(Young).ToShares();

    public Vector4 OldColour { get; } = Colour.Parse(Old).ToShares();

    /// <summary>The speed that all share.</summary>
    public Vector3 Drift { get; init; }

    /// <summary>The most that each one's own speed adds.</summary>
    public float Scatter { get; init; } = 0.2f;

    /// <summary>Around the source, where they appear.</summary>
    public float Radius { get; init; } = 0.06f;

    /// <summary>Downward acceleration.</summary>
    public float Fall { get; init; }

    /// <summary>Radians a second around the source.</summary>
    public float Swirl { get; init; }

    /// <summary>The size at the end of life, as a multiple of that at birth.</summary>
    public float Growth { get; init; } = 0.3f;

    /// <summary>0 only adds light; 1 hides what is behind it.</summary>
    public float Cover { get; init; }

    public bool Lingers => Life >= LingeringLife;
}
