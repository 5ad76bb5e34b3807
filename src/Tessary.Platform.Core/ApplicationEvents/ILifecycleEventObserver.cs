namespace Tessary.Platform.ApplicationEvents;

/// <summary>The player turns to the application, or away from it.</summary>
public interface ILifecycleEventObserver
{
    event Action? ApplicationEnteredForeground;
    event Action? ApplicationEnteredBackground;
}
