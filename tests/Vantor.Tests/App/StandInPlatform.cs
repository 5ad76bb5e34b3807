/*
 * Gives a test a built platform whose analytics, attribution and notification services are one and
 * the same recording object. Build makes the platform and puts this instance in those three
 * places, so calls made through the platform land in the lists and the counter that a test reads
 * afterwards. Setting Failure makes event sending and scheduling fail instead of recording.
 */
using Google.Protobuf;
using Tessary.Platform;
using Tessary.Platform.Analytics;
using Tessary.Platform.Attribution;
using Tessary.Platform.Desktop;
using Tessary.Platform.Notifications;

namespace Vantor.Tests.App;

/// <summary>A platform that is all its services at once, and only notes what it is asked to do.</summary>
sealed class StandInPlatform : IAnalytics, IAdjust, INotificationCenter
{
    /// <summary>
    /// The empty accessors drop each handler, so subscribing works but nothing is ever raised.
    /// </summary>
    event Action<NotificationData>? INotificationCenter.NotificationReceived { add { } remove { } }
    event Action<AuthorizationStatus>? INotificationCenter.AuthorizationChanged { add { } remove { } }

    /// <summary>Properties are written "key=value", with blanks between them.</summary>
    public List<(string Name, string Properties)> Events { get; } = [];

    public List<string> AttributionTokens { get; } = [];
    public List<INotification> Scheduled { get; } = [];
    public int PermissionRequests { get; private set; }

    /// <summary>With it, events and notifications fail.</summary>
    public Exception? Failure { get; set; }

    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => true;
    public AuthorizationStatus AuthorizationStatus => AuthorizationStatus.Denied;

    public ITessaryPlatform Build()
    {
        // Platform state is static and outlives a test, so it is reset before the application
        // details are set and a new platform is built.
        TessaryPlatform.ResetState();
        DesktopLayer.Current.Application = new("Vantor", "vantor", "0.9", "");
        var options = new TessaryPlatformOptions(shouldSkipAuthentication: true, "vantor", PlatformEnvironment.Production);
        // The cast is needed for the next step, which assigns the three services on the concrete
        // class.
        var platform = (TessaryPlatform)new TessaryPlatformBuilder(options).Build();
        (platform.Analytics, platform.Adjust, platform.NotificationCenter) = (this, this, this);
        return platform;
    }

    /// <summary>
    /// Throws Failure before anything is added, so a failed event leaves no trace. Parameters may
    /// be null only while Failure is set, since the joining needs them; a null value is written as
    /// "key=".
    /// </summary>
    public void SendEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters = null, bool oneTime = false) =>
        Events.Add(Failure is null ? (eventId, string.Join(' ', parameters!.Select(pair => $"{pair.Key}={pair.Value}"))) : throw Failure);

    public void LogEvent(string eventId) => AttributionTokens.Add(eventId);

    public void RequestAuthorization() => PermissionRequests++;

    public Result<string> ScheduleLocalNotification(INotification notification)
    {
        // Unlike SendEvent, this hands the failure back as a result and does not throw.
        if (Failure != null)
            return Result<string>.Error(Failure);
        Scheduled.Add(notification);
        // The id is the count after adding: "1", then "2". It begins at "1" again once
        // CancelAllScheduledNotifications has emptied the list.
        return Result<string>.Success($"{Scheduled.Count}");
    }

    public void CancelAllScheduledNotifications() => Scheduled.Clear();

    public void ClearNotificationsFromStatusBar() { }

    public void Dispose() { }

    /// <summary>
    /// From here on the calls throw, so a test that strays into one fails loudly and does not pass
    /// on a silent default.
    /// </summary>
    AttributionLogLevel IAdjust.AdjustOwnLogLevel => throw new NotSupportedException();
    void IAdjust.LogEvent(AttributionEvent adjustEvent) => throw new NotSupportedException();
    void IAnalytics.AddTrackingConsentListener(Action<bool> consentBlock) => throw new NotSupportedException();
    void IAnalytics.SendEvent(IMessage? message, bool oneTime) => throw new NotSupportedException();
    void IAnalytics.SetIdentifier(string key, object? value) => throw new NotSupportedException();
    void IAnalytics.AddLogger(IAnalyticsLogger loggerInstance) => throw new NotSupportedException();
    void IAnalytics.RemoveLogger(IAnalyticsLogger loggerInstance) => throw new NotSupportedException();
    void IAnalytics.TriggerAllEventsUpload() => throw new NotSupportedException();
    void IAdjust.AppWillOpen(string url) => throw new NotSupportedException();
    bool INotificationCenter.TryGetLastInteractedNotification(out NotificationData data) => throw new NotSupportedException();
    Result<List<string>> INotificationCenter.ScheduleLocalNotifications(INotification[] notifications) => throw new NotSupportedException();
    Result INotificationCenter.CancelScheduledNotification(string id) => throw new NotSupportedException();
    Result INotificationCenter.CancelScheduledNotifications(string[] ids) => throw new NotSupportedException();
    void INotificationCenter.OpenSettings() => throw new NotSupportedException();
}
