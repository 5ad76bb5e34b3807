namespace Tessary.Platform.Notifications;

/// <inheritdoc cref="INotificationCenterOptions"/>
public readonly record struct NotificationCenterOptions(NotificationChannel[] ChannelData) : INotificationCenterOptions
{
    /// <param name="pushId">Ignored: all notifications are local.</param>
    public NotificationCenterOptions(string? pushId, NotificationChannel[] channelData) : this(channelData) { }
}
