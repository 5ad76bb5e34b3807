namespace Tessary.Platform.Attribution;

/// <summary>The attribution service, which learns how far the players of a campaign have come.</summary>
public interface IAdjust : IPlatformService
{
    /// <summary>How much the service's own client logs, apart from what the platform logs about it.</summary>
    AttributionLogLevel AdjustOwnLogLevel { get; }

    void LogEvent(AttributionEvent adjustEvent);

    /// <param name="eventId">The token that the service has issued for the event.</param>
    void LogEvent(string eventId);

    /// <summary>Reports the link by which the game was opened.</summary>
    void AppWillOpen(string url);
}
