namespace Tessary.Platform.ApplicationEvents;

/// <summary>Each frame of the game.</summary>
public interface IGameEventObserver
{
    event Action? OnApplicationUpdate;
}
