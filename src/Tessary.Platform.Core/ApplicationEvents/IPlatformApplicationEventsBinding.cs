namespace Tessary.Platform.ApplicationEvents;

/// <summary>The operating system's side of the application's life.</summary>
public interface IPlatformApplicationEventsBinding : ILifecycleEventObserver;
