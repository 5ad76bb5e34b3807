/*
 * Takes the place of the device's notification service and keeps reminders in a list for tests to
 * read. Sending appends to the list, cancelling empties it, and the status of a reminder is
 * answered from the list's length.
 */
using Tessary.Platform.Desktop;
using Tessary.Platform.Notifications;

namespace Vantor.Tests.Notifications;

/// <summary>A system that notes what it is to show, and never shows it.</summary>
sealed class RecordingNotificationLayer : INotificationLayer
{
    /// <summary>
    /// The interface asks for this event, but nothing here raises it, so handlers are not kept.
    /// </summary>
    public event Action<NotificationIntent>? NotificationReceived { add { } remove { } }

    public List<AndroidNotification> Scheduled { get; } = [];

    public int Send(AndroidNotification notification, string channelId)
    {
        Scheduled.Add(notification);
        // The new length serves as the id: the first reminder gets 1. Numbering starts again after
        // CancelAllScheduled.
        return Scheduled.Count;
    }

    public void CancelAllScheduled() => Scheduled.Clear();

    public NotificationStatus StatusOf(int id) => id <= Scheduled.Count ? NotificationStatus.Scheduled : NotificationStatus.Unknown;

    /// <summary>
    /// Reports the main channel as present from the start, so RegisterChannel has nothing to
    /// remember.
    /// </summary>
    public NotificationChannel[] GetChannels() => [Vantor.Notifications.NotificationScheduler.ChannelMain];

    public NotificationIntent? GetOpeningIntent() => null;

    public void Initialize() { }

    public void RegisterChannel(NotificationChannel channel) { }

    public void DeleteChannel(string id) { }

    public void CancelAllDisplayed() { }

    /// <summary>
    /// Throws, so that a caller which begins to use this is noticed instead of being silently
    /// ignored.
    /// </summary>
    public void CancelScheduled(int id) => throw new NotSupportedException();

    public void OpenSettings() => throw new NotSupportedException();
}
