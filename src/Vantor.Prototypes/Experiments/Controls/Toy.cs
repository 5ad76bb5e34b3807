namespace Vantor.Prototypes.Experiments.Controls;

/// <summary>A component that acts in every frame. While it lacks something it rests, says so once, and keeps looking for it.</summary>
public abstract class Toy : Component
{
    bool _hasComplained;

    /// <summary>What it needs and doesn't have, in a word or two; null if all is there.</summary>
    protected abstract string? Missing { get; }

    protected abstract void TakeReferences();

    protected abstract void Step();

    protected override void OnStart() => TakeReferences();

    protected sealed override void OnUpdate()
    {
        if (Missing is not null)
            TakeReferences();
        string? missing = Missing;
        if (missing is null)
            Step();
        else if (!_hasComplained)
            Log.Error($"{this} has no {missing}.");
        _hasComplained = missing is not null;
    }
}
