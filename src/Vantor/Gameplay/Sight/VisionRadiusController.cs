namespace Vantor.Gameplay.Sight;

/// <summary>Says how far the hero sees at a place.</summary>
public abstract class VisionRadiusController : Component
{
    /// <summary>From 0, the narrow sight of a corridor, to 1, the full sight of a room.</summary>
    public abstract float GetVisibilityFactor(Vector3 position);
}
