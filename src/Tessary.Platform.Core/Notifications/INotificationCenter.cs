namespace Tessary.Platform.Notifications;

/// <summary>Shows notifications on this computer at the times that the game asks for.</summary>
public interface INotificationCenter : IDisposable
{
    event Action<NotificationData>? NotificationReceived;
    event Action<AuthorizationStatus>? AuthorizationChanged;

    AuthorizationStatus AuthorizationStatus { get; }

    /// <summary>The notification by which the player opened the game, if any.</summary>
    bool TryGetLastInteractedNotification(out NotificationData data);

    /// <summary>Doesn't wait for the player's answer.</summary>
    void RequestAuthorization();

    /// <summary>Gives the id by which the notification can be cancelled.</summary>
    Result<string> ScheduleLocalNotification(INotification notification);

    Result<List<string>> ScheduleLocalNotifications(INotification[] notifications);

    void CancelAllScheduledNotifications();

    Result CancelScheduledNotification(string id);

    Result CancelScheduledNotifications(string[] ids);

    void ClearNotificationsFromStatusBar();

    void OpenSettings();
}
