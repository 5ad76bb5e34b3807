/*
 * Describes one notification channel, with its importance deciding whether it counts as enabled.
 */
namespace Tessary.Platform.Notifications;

/// <summary>A group of notifications that the player can switch off as a whole.</summary>
public readonly record struct NotificationChannel(
    string Id, string Name, string Description, NotificationImportance NotificationImportance = NotificationImportance.Default)
{
    public bool CanBypassDnd { get; init; }
    /// <summary>
    /// The initial values here apply only when the constructor with parameters runs: a default
    /// channel, such as an unset array element, has no badge and is not enabled.
    /// </summary>
    public bool CanShowBadge { get; init; } = true;
    public bool EnableLights { get; init; }
    public bool EnableVibration { get; init; } = true;
    public long[]? VibrationPattern { get; init; }
    public LockScreenVisibility LockScreenVisibility { get; init; } = LockScreenVisibility.Public;

    public bool Enabled => NotificationImportance != NotificationImportance.None;
}
