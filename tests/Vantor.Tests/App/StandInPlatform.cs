using Google.Protobuf;
using Tessary.Platform;
using Tessary.Platform.Analytics;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;
using Tessary.Platform.Metagame;
using Tessary.Platform.Notifications;

namespace Vantor.Tests.App;

/// <summary>A platform that is all its services at once, and only notes what it is asked to do.</summary>
sealed class StandInPlatform : ITessaryPlatform, IPlatformIdentification, IPlatformPlayer, IInstallInfo, IAnalytics, IAdjust, INotificationCenter
{
    event Action<NotificationData>? INotificationCenter.NotificationReceived { add { } remove { } }
    event Action<AuthorizationStatus>? INotificationCenter.AuthorizationChanged { add { } remove { } }

    /// <summary>Properties are written "key=value", with blanks between them.</summary>
    public List<(string Name, string Properties)> Events { get; } = [];

    public List<string> AttributionTokens { get; } = [];
    public List<INotification> Scheduled { get; } = [];
    public int PermissionRequests { get; private set; }

    /// <summary>With it, events and notifications fail.</summary>
    public Exception? Failure { get; set; }

    public PlatformEnvironment Environment => PlatformEnvironment.Production;
    public IPlatformIdentification Identification => this;
    public IAdjust Adjust => this;
    public IAnalytics Analytics => this;
    public INotificationCenter NotificationCenter => this;
    public IMetagameConnection? MetagameConnection => null;
    public IPlatformPlayer Player => this;
    public IInstallInfo FirstInstall => this;
    public IInstallInfo CurrentInstall => this;
    public string AccountId => "account";
    public string GameVersion => "0.9";
    public string? GameBuildNumber => null;
    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => true;
    public AuthorizationStatus AuthorizationStatus => AuthorizationStatus.Denied;

    public void SendEvent(string eventId, IReadOnlyDictionary<string, string?>? parameters = null, bool oneTime = false) =>
        Events.Add(Failure is null ? (eventId, string.Join(' ', parameters!.Select(pair => $"{pair.Key}={pair.Value}"))) : throw Failure);

    public void LogEvent(string eventId) => AttributionTokens.Add(eventId);

    public void RequestAuthorization() => PermissionRequests++;

    public Result<string> ScheduleLocalNotification(INotification notification)
    {
        if (Failure != null)
            return Result<string>.Error(Failure);
        Scheduled.Add(notification);
        return Result<string>.Success($"{Scheduled.Count}");
    }

    public void CancelAllScheduledNotifications() => Scheduled.Clear();

    public void ClearNotificationsFromStatusBar() { }

    public void Dispose() { }

    IPlatformDeviceInfo ITessaryPlatform.DeviceInfo => throw new NotSupportedException();
    IPlatformLogger ITessaryPlatform.Logger => throw new NotSupportedException();
    PlatformLogLevel IAdjust.AdjustOwnLogLevel => throw new NotSupportedException();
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
