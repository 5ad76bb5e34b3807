using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Encounters;

/// <summary>A stone in the ground that wakes when the hero steps on it. From then on the map can send him there.</summary>
public sealed class TeleportWaypointEncounter : Component, IEncounter
{
    static readonly Colour Asleep = new(120, 120, 145);

    Model _stone = null!;
    SceneObject _activeGem = null!;

    /// <summary>The name under which the hero remembers it between visits; empty if he doesn't.</summary>
    public string NameForPersistence { get; set; } = "";

    public string? PersistenceIdentifier => NameForPersistence == "" ? null : NameForPersistence;

    public bool IsActivated => _activeGem.IsActive;

    public static Template<TeleportWaypointEncounter> TemplateFor(string model) => new(model, waypoint =>
    {
        waypoint._stone = waypoint.Object.AddModel(model);
        (waypoint._stone.View.Tint, waypoint._stone.Animator.Pace) = (Asleep, 0);
        waypoint._activeGem = waypoint.Object.AddGlow(0.4f, EncounterLooks.Azure, strength: 1.6f, range: 4, particles: ParticleStyles.Magic).Object;
        waypoint._activeGem.IsActive = false;
    });

    /// <summary>Wakes it without a show, if the hero has been here before.</summary>
    public void Setup(bool active)
    {
        if (active)
            (_activeGem.IsActive, _stone.View.Tint, _stone.Animator.Pace) = (true, Colour.White, 1);
    }

    public void Resolve()
    {
        if (IsActivated)
            return;
        Setup(active: true);
        _stone.Flash(Colour.White, seconds: 0.8f);
        Object.Create(Effects.Awakening);
    }
}
