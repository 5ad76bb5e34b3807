using Tessary.Platform.Notifications;

namespace Tessary.Platform.Desktop;

/// <summary>The system's side of notifications: it keeps the channels, waits for each fire time and shows what is due.</summary>
public interface INotificationLayer
{
    /// <summary>One was shown while the game runs. Raised on the main thread.</summary>
    event Action<NotificationIntent>? NotificationReceived;

    void Initialize();

    /// <summary>A copy, which later changes leave alone.</summary>
    NotificationChannel[] GetChannels();

    /// <summary>Adds a channel, or changes the one with its id.</summary>
    void RegisterChannel(NotificationChannel channel);

    void DeleteChannel(string id);

    /// <summary>Schedules a notification and returns its id.</summary>
    int Send(AndroidNotification notification, string channelId);

    void CancelScheduled(int id);

    void CancelAllScheduled();

    void CancelAllDisplayed();

    NotificationStatus StatusOf(int id);

    /// <summary>The notification by which the player opened the game, if any.</summary>
    NotificationIntent? GetOpeningIntent();

    void OpenSettings();
}
