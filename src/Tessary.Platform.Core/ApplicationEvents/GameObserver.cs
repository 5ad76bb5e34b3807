namespace Tessary.Platform.ApplicationEvents;

/// <summary>Turns the frames into an event.</summary>
public sealed class GameObserver : Component, IGameEventObserver
{
    public event Action? OnApplicationUpdate;

    protected override void OnUpdate() => OnApplicationUpdate?.Invoke();
}
