/*
 * Holds one reminder for the platform's notification center, with its fire time in local
 * wall-clock time.
 */
using Tessary.Platform.Notifications;

namespace Vantor.Notifications;

/// <summary>A reminder to the player. Its time is that of the clock on his wall.</summary>
public sealed class Notification : INotification
{
    const int FastNotificationsMinutesPerHour = 3;

    public Notification(string channelID, string title, string description, DateTime fireTime)
    {
        (ChannelId, Title, Description, FireTime) = (channelID, title, description, fireTime);
        if (NotificationScheduler.DebugFastNotifications)
        {
            // Shrinks the wait, not the time of day: a reminder due in 10 hours comes in 30
            // minutes.
            DateTime now = Game.Current.Clock.GetLocalNow().DateTime;
            FireTime = now.AddMinutes((fireTime - now).TotalHours * FastNotificationsMinutesPerHour);
        }
        // Tests the time as it was passed in. A UTC time is only logged, and the notification is
        // still made.
        if (fireTime.Kind == DateTimeKind.Utc)
            Log.Error($"You are scheduling a notification in Kind:{fireTime.Kind}. We might not adhere to 'quiet hours'");
    }

    public string Title { get; set; }
    public string Description { get; set; }
    public Colour Color { get; set; }
    public string? ChannelId { get; set; }
    public DateTime FireTime { get; set; }
    public string? CampaignId { get; set; }
    public string? AppIconId { get; set; }
    public string? AdditionalIconId { get; set; }
}
