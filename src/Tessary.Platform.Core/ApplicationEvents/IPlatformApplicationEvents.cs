namespace Tessary.Platform.ApplicationEvents;

/// <summary>All that the services hear of the application's life.</summary>
public interface IPlatformApplicationEvents : ILifecycleEventObserver, ISystemEventObserver, IGameEventObserver;
