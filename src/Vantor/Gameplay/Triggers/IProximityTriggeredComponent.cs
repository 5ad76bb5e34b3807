namespace Vantor.Gameplay.Triggers;

/// <summary>Hears, through a <see cref="ProximityTrigger"/>, that the hero has come near or gone again.</summary>
public interface IProximityTriggeredComponent
{
    /// <summary>In metres.</summary>
    float ProximityTriggerRadius { get; }

    /// <summary>Asked while the hero is within the radius, until it says yes.</summary>
    bool Notices(Vector3 hero) => true;

    void OnEnter();

    void OnExit();
}
