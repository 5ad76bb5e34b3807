using Vantor.Gameplay.Encounters;

namespace Vantor.Gameplay.Props;

/// <summary>A prop that a <see cref="BreakablePusher"/> smashes. It needs a body that isn't solid on its own object.</summary>
public sealed class Breakable : Component
{
    public SceneObject IntactVersion { get; set; } = null!;
    public SceneObject BrokenVersion { get; set; } = null!;
    public IReadOnlyList<Debris> BrokenPieces { get; set; } = [];

    /// <summary>What else happens when it breaks, such as the pieces sinking away.</summary>
    public Tween? Tween { get; set; }

    public void Break(Vector3 pushDirection, float pushStrength)
    {
        Object.Get<Body>()?.IsEnabled = false;
        (IntactVersion.IsActive, BrokenVersion.IsActive) = (false, true);
        foreach (Debris piece in BrokenPieces)
            piece.Push(pushDirection * pushStrength);
        Tween?.Invoke().Drop(this);
    }

    public void RemovePhysics()
    {
        foreach (Debris piece in BrokenPieces)
            piece.IsEnabled = false;
    }
}
