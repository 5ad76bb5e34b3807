namespace Engine;

/// <summary>The kinds of particles that a window knows.</summary>
public static class ParticleStyles
{
    /// <summary>From one spot: fire and what rises from it.</summary>
    public const string Flame = "Flame", Embers = "Embers", Smoke = "Smoke";

    /// <summary>Best in bursts: a blow, a blast, drops of water, dirt kicked up.</summary>
    public const string Sparks = "Sparks", Explosion = "Explosion", Splash = "Splash", Puff = "Puff";

    /// <summary>Around a figure or a thing: blue, swirling, green and rising, sickly, golden.</summary>
    public const string Magic = "Magic", Portal = "Portal", Heal = "Heal", Poison = "Poison", Glitter = "Glitter";

    /// <summary>Slow and wide: they fill the air of a whole room or clearing.</summary>
    public const string Dust = "Dust", Fireflies = "Fireflies", Petals = "Petals";
}
