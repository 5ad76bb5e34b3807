namespace Tessary.Platform.ApplicationEvents;

/// <summary>Events of the operating system. The services need none so far.</summary>
public interface ISystemEventObserver;
