namespace Vantor.Gameplay.Avatars;

/// <summary>How the camera follows.</summary>
public enum TrackingMode
{
    None,

    /// <summary>After the hero, at his pace.</summary>
    Sticky,

    /// <summary>The same, but looking ahead to where he walks.</summary>
    Springy,

    /// <summary>Lower and closer, on the ground before him.</summary>
    BattleCam,

    /// <summary>On something else, such as a gate.</summary>
    LookAt,
}
