namespace Tessary.Platform.ABTest;

/// <summary>Hears of each assignment that counts, whenever the document changes.</summary>
public interface IABTestAnalyticsLogger
{
    void LogEvent(string eventId, IReadOnlyDictionary<string, object?> parameters);
}
