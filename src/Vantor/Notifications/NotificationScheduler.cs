/*
 * Passes reminders to the platform's notification center, which Init must supply first; until then
 * the other calls schedule nothing. OnApplicationFocus drives normal play: each change of focus
 * cancels what is scheduled, and a loss of focus schedules a new batch from the player's data.
 * Each reminder goes through ScheduleNotification, which drops it, moves it out of the quiet hours
 * or sends it. The platform and the debug switches live in the state of the current game.
 */
using Tessary.Platform;
using Tessary.Platform.Notifications;
using Vantor.Hero;
using Vantor.Switches;

namespace Vantor.Notifications;

/// <summary>Schedules reminders when the player turns away from the game, and takes them back when he returns.</summary>
public static class NotificationScheduler
{
    public const string ChannelIdMain = "main";

    const string PermissionAskedKey = "notification_permission_asked";

    static readonly TimeSpan ShortestNotice = TimeSpan.FromSeconds(5);
    /// <summary>
    /// Applies to the ordinary reminders; the debug one brings its own rule that allows any time.
    /// </summary>
    static readonly QuietHours NotAtNight = new(QuietHours.Mode.PreferPostpone, 0, 10);

    public static NotificationChannel ChannelMain { get; } = new(ChannelIdMain, "Main Channel", "core functionality notifications");

    public static NotificationCenterOptions Options { get; } = new([ChannelMain]);

    /// <summary>
    /// The setter only stores the choice. It is read when focus is lost, and ScheduleNotification
    /// itself does not check it.
    /// </summary>
    public static bool Enabled
    {
        get => Settings.GetSetting(Settings.Setting.LocalNotificationsEnabled);
        set => Settings.SetSetting(Settings.Setting.LocalNotificationsEnabled, value);
    }

    // For a developer who wants to watch reminders arrive. All are off in play.

    /// <summary>Without it, the two switches that skip something do nothing.</summary>
    public static ref bool DebugNotifications => ref Game.Current.State<Switches>().Notifications;

    /// <summary>Reminders that were shown stay when the player returns.</summary>
    public static ref bool DebugSkipClearNotifications => ref Game.Current.State<Switches>().SkipClear;

    /// <summary>Each hour until a reminder takes only minutes.</summary>
    public static ref bool DebugFastNotifications => ref Game.Current.State<Switches>().Fast;

    /// <summary>A change of focus neither schedules nor cancels.</summary>
    public static ref bool DebugSkipNormalNotificationsFlow => ref Game.Current.State<Switches>().SkipNormalFlow;

    static ITessaryPlatform? Platform
    {
        get => Game.Current.State<Binding>().Platform;
        set => Game.Current.State<Binding>().Platform = value;
    }

    static INotificationCenter? Center => Platform?.NotificationCenter;

    static TimeProvider Clock => Game.Current.Clock;

    /// <summary>Without a notification center the scheduler stays idle.</summary>
    public static void Init(ITessaryPlatform? platform)
    {
        // Returns before the assignment, so a platform from an earlier successful call stays in
        // place.
        if (platform?.NotificationCenter is null)
        {
            Log.Error($"The notification scheduler was initialised before the platform{(platform is null ? "" : "'s notification center")} was up.");
            return;
        }
        Platform = platform;
        // Must follow the assignment, because Clear reaches the center through Platform.
        Clear();
        Log.Info("<color=white>Notifications system Initialized</color>");
    }

    /// <summary>The player is asked once, whatever he answers.</summary>
    public static void RequestAuthorizationIfNeeded()
    {
        if (Center is not { } center)
            return;
        Preferences preferences = Game.Current.Preferences;
        if (preferences.Number(PermissionAskedKey) != 1 && center.AuthorizationStatus != AuthorizationStatus.Authorized)
            center.RequestAuthorization();
        // Set even if no question was needed, so a player who was already authorised is not asked
        // later either.
        preferences.Set(PermissionAskedKey, 1);
    }

    public static void OnApplicationFocus(bool hasFocus)
    {
        if (Center is not { } center)
            return;
        Log.Info($"<color=white>OnApplicationFocus({hasFocus})</color>");
        // Leaves before anything is cleared or cancelled, so reminders already scheduled stay.
        if (DebugNotifications && DebugSkipNormalNotificationsFlow)
            return;
        if (hasFocus && !(DebugNotifications && DebugSkipClearNotifications))
            center.ClearNotificationsFromStatusBar();
        // Runs in both directions: on return it takes the reminders back, and on leaving it keeps
        // a second batch from piling up on the first.
        center.CancelAllScheduledNotifications();
        // The reminders are made from the character data, so the player's state must be
        // initialised.
        if (!hasFocus && Enabled && PlayerState.IsInitialised)
            CreateAllNotifications();
    }

    /// <summary>
    /// Changes the fire time of the notification it is given if the quiet hours move it.
    /// </summary>
    public static void ScheduleNotification(Notification notification, QuietHours quietHours)
    {
        if (Center is not { } center)
            return;
        // Compares instants, since the fire time is local, and tests the time asked for, before
        // any adjustment. A reminder 4 seconds ahead is dropped, one exactly 5 seconds ahead
        // passes.
        if (Clock.InstantOf(notification.FireTime) - Clock.GetUtcNow() < ShortestNotice)
        {
            Log.Info(Report(notification, "<color=red>Cancelled: in the past</color>"));
            return;
        }
        if (!quietHours.TryAdjust(notification.FireTime, out DateTime adjusted))
        {
            Log.Info(Report(notification, "<color=red>Cancelled: couldn't adjust</color>"));
            return;
        }
        // Set before sending, so the reports below show the adjusted time, while those of the
        // cancelled cases show the time asked for.
        notification.FireTime = adjusted;
        center.ScheduleLocalNotification(notification).Match(
            _ => Log.Info(Report(notification, "<color=green>SENT</color>")),
            error => Log.Warning(Report(notification, $"<color=red>Refused: {error?.Message}</color>")));
    }

    /// <summary>Of the notifications that the quiet hours would put at the same time, only the last is kept.</summary>
    public static IReadOnlyCollection<Notification> FilterRelatedNotifications(IEnumerable<Notification> notifications, QuietHours quietHours)
    {
        // Keyed by adjusted time: if two reminders both move to 10:00, the later in the sequence
        // replaces the earlier. Those that cannot be adjusted are left out, and the kept ones
        // still carry their unadjusted fire time.
        Dictionary<DateTime, Notification> byTime = [];
        foreach (Notification notification in notifications)
        {
            if (quietHours.TryAdjust(notification.FireTime, out DateTime adjusted))
                byTime[adjusted] = notification;
        }
        return byTime.Values;
    }

    /// <summary>For developers: replaces all reminders by one that comes in ten seconds.</summary>
    public static void DebugAddSingleNotification()
    {
        Center?.CancelAllScheduledNotifications();
        // Ten seconds lies above the shortest notice, which would otherwise drop it.
        DateTime soon = LocalTimeOf(Clock.GetUtcNow().AddSeconds(10));
        ScheduleNotification(new(ChannelIdMain, "Test Notification", "test notification description text", soon), new(QuietHours.Mode.AlwaysAllow));
    }

    public static void DebugClearNotifications()
    {
        if (Center is not null)
            Log.Info("<color=white>Notifications Debug cleared</color>");
        Clear();
    }

    static void CreateAllNotifications()
    {
        foreach ((string title, string description, DateTimeOffset time) in Reminders.For(PlayerState.CharacterData, Clock.GetUtcNow()))
            ScheduleNotification(new(ChannelIdMain, title, description, LocalTimeOf(time)), NotAtNight);
    }

    static void Clear()
    {
        Center?.ClearNotificationsFromStatusBar();
        Center?.CancelAllScheduledNotifications();
    }

    /// <summary>
    /// Gives wall-clock time of unspecified kind, as Notification expects: 12:00 UTC becomes 14:00
    /// in a zone two hours ahead. A UTC kind would make its constructor log an error.
    /// </summary>
    static DateTime LocalTimeOf(DateTimeOffset instant) => TimeZoneInfo.ConvertTime(instant, Clock.LocalTimeZone).DateTime;

    static string Report(Notification notification, string outcome) =>
        $"<color=white>Notification @ {notification.FireTime}</color> | {notification.Title}: {notification.Description} | {outcome}";

    sealed class Binding
    {
        public ITessaryPlatform? Platform { get; set; }
    }

    sealed class Switches
    {
        /// <summary>
        /// Fields rather than properties, because the debug switches above return references to
        /// them.
        /// </summary>
        public bool Notifications, SkipClear, Fast, SkipNormalFlow;
    }
}
