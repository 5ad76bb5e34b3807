namespace Engine;

/// <summary>Sends out particles from its object. Those on their way live on when it stops or is destroyed.</summary>
public sealed class ParticleView : Component
{
    /// <summary>One of <see cref="ParticleStyles"/>.</summary>
    public string Style { get; set; } = ParticleStyles.Magic;

    /// <summary>Multiplies the style's steady stream; 0 stops it and leaves only bursts.</summary>
    public float Density { get; set; } = 1;

    /// <summary>Multiplies the size of each particle.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Metres around the object in which particles appear, in place of the style's own.</summary>
    public float? Radius { get; set; }

    /// <summary>In place of the style's own colours.</summary>
    public Colour? Colour { get; set; }

    /// <summary>The sum of all bursts so far. A window sends out what was added since it last looked.</summary>
    public int BurstTotal { get; private set; }

    /// <summary>Sends out many at once. The object must live to the end of this frame.</summary>
    public void Burst(int count) => BurstTotal += count;
}
