namespace Tessary.Platform.Analytics;

/// <summary>One of the places where events end up. Any value may be null.</summary>
public interface IAnalyticsLogger
{
    void LogEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters = null, bool oneTime = false);
}
