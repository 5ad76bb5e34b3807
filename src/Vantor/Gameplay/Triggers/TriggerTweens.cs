/*
 * Calls each configured tween delegate anew when OnEnter runs and drops the result with this
 * component; with OnlyOnce set, only the first entry does so.
 */
using Vantor.Gameplay.Encounters;

namespace Vantor.Gameplay.Triggers;

/// <summary>Sets things in motion when the hero comes near.</summary>
public sealed class TriggerTweens : Component, IProximityTriggeredComponent
{
    bool _triggered;

    public IReadOnlyList<Tween> TweensToActivate { get; set; } = [];

    public float ProximityTriggerRadius { get; set; }

    public bool OnlyOnce { get; set; }

    public void OnEnter()
    {
        if (OnlyOnce && _triggered)
            return;
        // Recorded even while OnlyOnce is off, so switching it on later blocks the next entry.
        _triggered = true;
        foreach (Tween tween in TweensToActivate)
            tween().Drop(this);
    }

    public void OnExit() { }
}
