namespace Vantor.Gameplay.Triggers;

/// <summary>Tells the <see cref="IProximityTriggeredComponent"/> on its object, or above it, when the hero enters and leaves its radius.</summary>
public sealed class ProximityTrigger : Component
{
    IProximityTriggeredComponent _listener = null!;
    bool _isHeroInside;

    /// <summary>Exactly on the radius nothing changes, so a hero who stands there causes no flutter.</summary>
    public void Watch(Vector3 hero)
    {
        float beyond = Vector3.Distance(hero, Position) - _listener.ProximityTriggerRadius;
        if (_isHeroInside && beyond > 0)
        {
            _isHeroInside = false;
            _listener.OnExit();
        }
        else if (!_isHeroInside && IsActive && beyond < 0 && _listener.Notices(hero))
        {
            _isHeroInside = true;
            _listener.OnEnter();
        }
    }

    protected override void OnCreate() =>
        _listener = Object.FindAbove<IProximityTriggeredComponent>() ?? throw new InvalidOperationException($"Nothing listens to {this}.");
}
