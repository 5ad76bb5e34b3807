/*
 * Satisfies IAnalytics with empty methods, so that callers can send events, set identifiers and
 * add loggers without first asking whether analytics is on. Only the LogLevel is kept, and nothing
 * here reads it.
 */
using Google.Protobuf;

namespace Tessary.Platform.Analytics;

/// <summary>The custom analytics of a game that wants nothing recorded.</summary>
public sealed class NullAnalytics : IAnalytics
{
    public PlatformLogLevel LogLevel { get; set; }
    /// <summary>
    /// Constantly false, because there is nothing to start.
    /// </summary>
    public bool IsInitialized => false;

    public void AddTrackingConsentListener(Action<bool> consentBlock) { }
    public void SendEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters = null, bool oneTime = false) { }
    public void SendEvent(IMessage? message, bool oneTime = false) { }
    public void LogEvent(string eventId, IReadOnlyDictionary<string, object?>? parameters = null, bool oneTime = false) { }
    public void SetIdentifier(string key, object? value) { }
    public void AddLogger(IAnalyticsLogger loggerInstance) { }
    public void RemoveLogger(IAnalyticsLogger loggerInstance) { }
    public void TriggerAllEventsUpload() { }
    public void Dispose() { }
}
