using Google.Protobuf;

namespace Tessary.Platform.Analytics;

/// <summary>Takes the events that tell how the game is played.</summary>
public interface IAnalytics : IPlatformService, IDisposable
{
    void AddTrackingConsentListener(Action<bool> consentBlock);

    /// <param name="oneTime">Tells the receiver that the event counts only once.</param>
    void SendEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters = null, bool oneTime = false);

    /// <summary>Sends a message as an event that is named after its type.</summary>
    void SendEvent(IMessage? message, bool oneTime = false);

    void SetIdentifier(string key, object? value);

    void AddLogger(IAnalyticsLogger loggerInstance);

    void RemoveLogger(IAnalyticsLogger loggerInstance);

    void TriggerAllEventsUpload();
}
