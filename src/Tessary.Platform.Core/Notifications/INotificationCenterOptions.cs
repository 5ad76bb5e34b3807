namespace Tessary.Platform.Notifications;

/// <summary>The channels of a game's notifications; the first is the default.</summary>
public interface INotificationCenterOptions
{
    NotificationChannel[] ChannelData { get; }
}
