using Google.Protobuf;
using Tessary.Platform;
using Tessary.Platform.Analytics;

namespace Loopback;

/// <summary>Analytics that keeps what it is told. It serves in place of the service, or as one more logger of the real one.</summary>
public sealed class RecordingAnalytics : IAnalyticsInternal, IAnalyticsLogger
{
    /// <summary>For a test that keeps one list of all that happens, and for one that wants analytics to throw.</summary>
    public event Action<RecordedEvent>? Sent;

    public List<RecordedEvent> Events { get; } = [];

    /// <summary>The events that came as messages, as they came.</summary>
    public List<IMessage> Messages { get; } = [];

    public Dictionary<string, object?> Identifiers { get; } = [];
    public int Uploads { get; private set; }
    public bool IsDisposed { get; private set; }

    public IEnumerable<string> Ids => Events.Select(sent => sent.Id);

    /// <inheritdoc cref="RecordedEvent.ToString"/>
    public IEnumerable<string> Lines => Events.Select(sent => sent.ToString());

    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => true;

    public void SendEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters = null, bool oneTime = false)
    {
        Events.Add(new(eventId, parameters is null ? [] : new OrderedDictionary<string, string?>(parameters), oneTime));
        Sent?.Invoke(Events[^1]);
    }

    public void SendEvent(IMessage? message, bool oneTime = false)
    {
        if (message is null)
            return;
        Messages.Add(message);
        SendEvent(ProtobufOsselParser.GetProtoName(message), ProtobufOsselParser.ToStringMap(message), oneTime);
    }

    public void LogEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters = null, bool oneTime = false) =>
        SendEvent(eventId, parameters, oneTime);

    public void SetIdentifier(string key, object? value) => Identifiers[key] = value;

    public void SetInternalIdentifier(string key, object? value) => Identifiers[key] = value;

    public void AddTrackingConsentListener(Action<bool> consentBlock) => consentBlock(true);

    public void TriggerAllEventsUpload() => Uploads++;

    public void Dispose() => IsDisposed = true;

    void IAnalytics.AddLogger(IAnalyticsLogger loggerInstance) => throw new NotSupportedException();

    void IAnalytics.RemoveLogger(IAnalyticsLogger loggerInstance) => throw new NotSupportedException();
}
