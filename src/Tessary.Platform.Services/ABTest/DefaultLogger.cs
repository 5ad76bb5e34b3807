namespace Tessary.Platform.ABTest;

/// <summary>Only marks in the preferences that an event was seen. A game that wants it in its analytics brings a logger of its own.</summary>
public sealed class DefaultLogger : IABTestAnalyticsLogger
{
    public void LogEvent(string eventId, IReadOnlyDictionary<string, object?> parameters)
    {
        string key = $"ABTestLogEvent{eventId}{string.Concat(parameters.Values)}";
        if (!Game.Current.Preferences.Has(key))
            Game.Current.Preferences.Set(key, 1);
    }
}
