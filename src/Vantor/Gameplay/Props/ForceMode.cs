namespace Vantor.Gameplay.Props;

/// <summary>How a push acts on <see cref="Debris"/>.</summary>
public enum ForceMode
{
    /// <summary>For a moment only, and less on heavy pieces.</summary>
    Force,

    /// <summary>At once, and less on heavy pieces.</summary>
    Impulse,

    /// <summary>At once, whatever the mass.</summary>
    VelocityChange,

    /// <summary>For a moment only, whatever the mass.</summary>
    Acceleration,
}
