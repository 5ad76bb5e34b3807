namespace Vantor.Notifications;

/// <summary>Switches for a developer who wants to watch reminders arrive. All are off in play.</summary>
public sealed class NotificationDebugOptions
{
    public static NotificationDebugOptions Instance => Game.Current.State<NotificationDebugOptions>();

    /// <summary>Without it, the two switches that skip something do nothing.</summary>
    public bool DebugNotifications { get; set; }

    /// <summary>Reminders that were shown stay when the player returns.</summary>
    public bool DebugSkipClearNotifications { get; set; }

    /// <summary>A change of focus neither schedules nor cancels.</summary>
    public bool DebugSkipNormalNotificationsFlow { get; set; }

    /// <summary>Each hour until a reminder takes only minutes.</summary>
    public bool DebugFastNotifications { get; set; }
}
