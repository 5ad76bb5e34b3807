namespace Vantor.Gameplay.Triggers;

/// <summary>Hears, through a <see cref="ProximityTrigger"/>, that the hero has come near or gone again.</summary>
public interface IProximityTriggeredComponent
{
    /// <summary>In metres.</summary>
    float ProximityTriggerRadius { get; }

    void OnEnter();

    void OnExit();
}
