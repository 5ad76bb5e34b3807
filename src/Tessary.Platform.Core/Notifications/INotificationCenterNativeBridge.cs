namespace Tessary.Platform.Notifications;

/// <summary>The way from the notification center to the system's notification layer, and back.</summary>
interface INotificationCenterNativeBridge : IDisposable
{
    /// <summary>The player's answer, and whether he doesn't want to be asked again.</summary>
    event Action<AuthorizationStatus, bool>? AuthorizationChanged;

    event Action<NotificationData>? NotificationReceived;

    AuthorizationStatus AuthorizationStatus { get; }

    void RequestAuthorization();

    string ScheduleLocalNotification(INotification notification);

    void CancelAllScheduledNotifications();

    Result CancelScheduledNotification(string id);

    NotificationStatus CheckNotificationStatus(string id);

    void ClearNotificationsFromStatusBar();

    bool TryToGetLastInteractedNotification(out NotificationData data);

    void OpenNotificationSettings();
}
