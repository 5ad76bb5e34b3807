namespace Vantor.Gameplay.Encounters;

/// <summary>Groups the encounters below it and knows the range in which the hero meets them. Add it when they are all there.</summary>
public sealed class EncounterContainer : Component
{
    List<IEncounter> _encounters = [];
    bool _showAggroRing;
    bool _isAggroThreatening = true;
    AggroIndicator? _ring;

    /// <summary>In metres.</summary>
    public float AggroRange { get; set; }

    /// <summary>Whether a hero who is pushed out of range always ends up in front of this object.</summary>
    public bool ForceEscapeDirection { get; set; }

    /// <summary>What is outlined in place of the models below it, where several containers share one character.</summary>
    public SceneObject? Figure { get; set; }

    /// <summary>Those that are still to be met, in the order in which they are resolved.</summary>
    public IReadOnlyList<IEncounter> Encounters { get => _encounters; set => _encounters = [.. value]; }

    public void SetAggro(float range, bool showAggroRing, bool isAggroThreatening) =>
        (AggroRange, _showAggroRing, _isAggroThreatening) = (range, showAggroRing, isAggroThreatening);

    public void SetForceEscapeDirection(bool isForced) => ForceEscapeDirection = isForced;

    public bool IsInAggroRange(Vector3 position) => Vector3.Distance(Position, position) < AggroRange;

    public bool Holds<T>() where T : IEncounter => _encounters.Exists(encounter => encounter is T);

    public bool HoldsOnly<T>() where T : IEncounter => _encounters.TrueForAll(encounter => encounter is T);

    public void RemoveEncounters(IEnumerable<IEncounter> encounters)
    {
        foreach (IEncounter encounter in encounters)
            _encounters.Remove(encounter);
        if (_encounters.Count == 0)
            _ring.OrNull?.Object.Destroy();
    }

    /// <summary>The ring steps back while the hero is busy here; <paramref name="backwards"/> brings it back.</summary>
    public void Animate(bool backwards) => _ring.OrNull?.Show(backwards);

    /// <summary>Draws a line around all models here, to say what the action button means; a clear colour takes it away.</summary>
    public void SetOutline(Colour colour)
    {
        foreach (ModelView view in (Figure ?? Object).FindAll<ModelView>())
        {
            if (view.Object.FindAbove<AggroIndicator>() is null)
                view.Outline = colour;
        }
    }

    protected override void OnCreate() => _encounters.AddRange(Object.FindAll<IEncounter>());

    protected override void OnStart()
    {
        if (!_showAggroRing || _encounters.Count == 0)
            return;
        _ring = Object.Create(_isAggroThreatening ? Prefabs.Instance.AggroIndicator : Prefabs.Instance.AggroIndicatorNonThreatening);
        _ring.Radius = AggroRange;
    }
}
