namespace Tessary.Platform.Analytics;

/// <summary>The attribution service, which learns how far the players of a campaign have come.</summary>
public interface IAdjust : IPlatformService
{
    /// <param name="eventId">The token that the service has issued for the event.</param>
    void LogEvent(string eventId);

    void AppWillOpen(string url);
}
