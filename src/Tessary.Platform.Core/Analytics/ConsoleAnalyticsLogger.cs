/*
 * Formats an event as text and hands it to AnalyticsHelper.Log behind a fixed prefix.
 */
namespace Tessary.Platform.Analytics;

/// <summary>Puts events into words for a developer. It is as silent as <see cref="AnalyticsHelper"/>.</summary>
public sealed class ConsoleAnalyticsLogger : IAnalyticsLogger
{
    public void LogEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters = null, bool oneTime = false) =>
        Log("LogEvent eventId:{0} oneTime:{1}\nparameters: {2}", eventId, oneTime, DictionaryToString(parameters));

    /// <summary>
    /// Null or empty parameters give an empty string. A pair level and 3 gives the line "level: 3",
    /// and a null value leaves the space after the colon bare.
    /// </summary>
    static string DictionaryToString(IReadOnlyDictionary<string, string?>? parameters) =>
        string.Concat(parameters?.Select(parameter => $"{parameter.Key}: {parameter.Value}\n") ?? []);

    static void Log(string message, params object?[] args) => AnalyticsHelper.Log($"[ConsoleAnalyticsLogger] {message}", args);
}
