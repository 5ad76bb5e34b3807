namespace Vantor.Gameplay.Encounters;

/// <summary>A lever, a rope, a stone to push: the action button sets something in motion, once.</summary>
public sealed class BasicInteractionEncounter : Component, IEncounter
{
    public IReadOnlyList<Tween> TweensToActivateOnComplete { get; set; } = [];

    /// <summary>On the map.</summary>
    public string? Icon { get; set; }

    public SceneObject? OverrideIconPosition { get; set; }

    public Vector3 IconPosition => (OverrideIconPosition ?? Object).Position;

    public void Resolve()
    {
        foreach (Tween tween in TweensToActivateOnComplete)
            tween().Drop(this);
    }
}
