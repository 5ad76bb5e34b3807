/*
 * Runs the life of local notifications between the game, the system's layer behind the bridge, a
 * cache on disk and analytics. Initialize must come first, as nearly all other members use the
 * fields that it sets. Scheduling gets an id from the bridge and puts it in the cache; cancelling
 * it, or its arrival while the game runs, takes it out again. What is still cached and past its
 * time at the next start is checked with the bridge, reported if delivered, and dropped.
 */
using Tessary.Platform.Analytics;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Notifications;

/// <summary>Schedules notifications through the system's layer, remembers them, and reports what becomes of each.</summary>
sealed class NotificationCenter : INotificationCenter, INotificationCenterInternal
{
    const string CacheFile = "ScheduledNotifications.json";

    // All are set by Initialize.
    INotificationCenterOptions _options = null!;
    INotificationCache _cache = null!;
    INotificationCenterNativeBridge _bridge = null!;
    NotificationAnalytics _analytics = null!;

    /// <summary>
    /// Subscribers go straight to the bridge, so subscribing before Initialize fails: _bridge is
    /// still null.
    /// </summary>
    public event Action<NotificationData>? NotificationReceived
    {
        add => _bridge.NotificationReceived += value;
        remove => _bridge.NotificationReceived -= value;
    }

    /// <summary>
    /// Raised by OnAuthorizationChanged with the status alone; the bridge's second value goes to
    /// the preferences instead.
    /// </summary>
    public event Action<AuthorizationStatus>? AuthorizationChanged;

    public INotificationCenter Instance { get; private set; } = null!;

    public AuthorizationStatus AuthorizationStatus => _bridge.AuthorizationStatus;

    /// <summary>Whether a text would do as a tag.</summary>
    public static Result ProcessTag(string? tag)
    {
        if (string.IsNullOrWhiteSpace(tag))
            return new(new ArgumentException("Tag cannot be null, empty, or whitespace."));
        // IsLetterOrDigit takes letters of any script, so "é_1" passes. "a b" fails here, "News"
        // only at the next check.
        if (!tag.All(letter => char.IsLetterOrDigit(letter) || letter is '_' or '-'))
            return new(new FormatException("Tag contains invalid characters. Only alphanumeric characters and an underscore or hyphen are allowed."));
        return tag == tag.ToLowerInvariant() ? Result.Success : new(new FormatException("Tag must be in lowercase."));
    }

    public void Initialize(
        INotificationCenterOptions options, IAnalytics analytics, IPlatformDeviceInfo deviceInfo, IPlatformLogger logger,
        IPlatformIdentification identification)
    {
        _options = options;
        _analytics = new(analytics);
        _cache = new NotificationCache(CacheFile);
        _bridge = new AndroidNativeBridge(options, deviceInfo, _analytics, logger);
        _bridge.AuthorizationChanged += OnAuthorizationChanged;
        _bridge.NotificationReceived += OnNotificationReceived;

        // Uses the cache, the bridge and the analytics, so all three must be set before it.
        ReportWhatHappenedWhileClosed();
        Log.Info("[NotificationCenter] Initialized.");
        Instance = this;
        _analytics.PermissionStatus(AuthorizationStatus);
    }

    public bool TryGetLastInteractedNotification(out NotificationData data) => _bridge.TryToGetLastInteractedNotification(out data);

    public void RequestAuthorization()
    {
        Log.Info("[NotificationCenter] Authorization requested.");
        _bridge.RequestAuthorization();
    }

    public Result<string> ScheduleLocalNotification(INotification notification)
    {
        Result<List<string>> all = ScheduleLocalNotifications([notification]);
        // The pattern matches a list of exactly one id; a refused batch has none, and its
        // exception is passed on.
        return all.Value is [string id] ? new(id) : new(all.Exception);
    }

    public Result<List<string>> ScheduleLocalNotifications(INotification[] notifications)
    {
        Log.Info($"[NotificationCenter] Scheduling {notifications.Length} notification{(notifications.Length > 1 ? "s" : "")}.");
        // The whole batch is refused before the bridge is asked for anything, so no part of it
        // gets scheduled.
        if (AuthorizationStatus != AuthorizationStatus.Authorized)
        {
            return new(new InvalidOperationException(
                "Attempting to schedule local notifications without authorization, please call RequestAuthorization first."));
        }

        List<string> ids = [];
        foreach (INotification notification in notifications)
        {
            // Writes the default into the caller's own object. Only null is replaced, an empty id
            // stays; if a notification names no channel, the options must have at least one.
            notification.ChannelId ??= _options.ChannelData[0].Id;
            string id = _bridge.ScheduleLocalNotification(notification);
            ids.Add(id);
            _cache.Add(id, notification.FireTime);
            _analytics.NotificationScheduled(id, notification.ChannelId, notification.CampaignId, notification.FireTime);
        }
        // One write for the whole batch, since Add changes only memory.
        _cache.Save();
        return new(ids);
    }

    public void CancelAllScheduledNotifications()
    {
        _bridge.CancelAllScheduledNotifications();
        // The ids come from the cache, so they must be reported before Clear empties it.
        foreach (string id in _cache.ScheduledNotifications.Keys)
            _analytics.NotificationCanceled(id);
        _cache.Clear();
    }

    public Result CancelScheduledNotification(string id) => CancelScheduledNotifications([id]);

    /// <summary>The error has a line for each id that failed. For an id that was never scheduled, that line is empty.</summary>
    public Result CancelScheduledNotifications(string[] ids)
    {
        List<Exception?> failures = [];
        foreach (string id in ids)
        {
            Result cancelled = _bridge.CancelScheduledNotification(id);
            // An id counts as cancelled only if the bridge agrees and the cache knows it. If the
            // same id is given twice, the first pass removes it and the second lands among the
            // failures. Failures don't undo the ids that succeeded.
            if (cancelled.IsSuccessful && _cache.ScheduledNotifications.ContainsKey(id))
            {
                _cache.Remove(id);
                _analytics.NotificationCanceled(id);
            }
            else
            {
                failures.Add(cancelled.Exception);
            }
        }
        _cache.Save();
        return failures.Count == 0 ? Result.Success : new(new Exception(string.Concat(failures.Select(failure => $"{failure}\n"))));
    }

    public void ClearNotificationsFromStatusBar() => _bridge.ClearNotificationsFromStatusBar();

    public void OpenSettings() => _bridge.OpenNotificationSettings();

    public void Dispose()
    {
        _bridge.NotificationReceived -= OnNotificationReceived;
        _bridge.Dispose();
    }

    void ReportWhatHappenedWhileClosed()
    {
        if (TryGetLastInteractedNotification(out NotificationData opening))
            _analytics.NotificationOpened(opening.Id, opening.ChannelId, opening.CampaignId, opening.FireDate, background: true);

        foreach (string id in _cache.GetExpiredNotifications())
        {
            ScheduledNotification expired = _cache.ScheduledNotifications[id];
            if (_bridge.CheckNotificationStatus(id) == NotificationStatus.Delivered)
                _analytics.NotificationDelivered(id, expired.ChannelId, expired.CampaignId, expired.FireDate, background: true);
        }
        // Expired entries go whatever their status, so one that was not delivered is forgotten
        // without an event, and a delivered one isn't reported again at the next start.
        _cache.ClearExpiredNotifications();
        _cache.Save();
    }

    void OnAuthorizationChanged(AuthorizationStatus status, bool dontAskAgain)
    {
        // Must be stored before the report, because PermissionStatus reads this preference back.
        Game.Current.Preferences.Set(NotificationAnalytics.DontAskAgainPlayerPrefsKey, dontAskAgain ? 1 : 0);
        _analytics.PermissionStatus(status);
        AuthorizationChanged?.Invoke(status);
    }

    void OnNotificationReceived(NotificationData data)
    {
        if (data.Source != NotificationSource.Local)
            return;
        // Taken out and saved at once, so that the next start doesn't report the same notification
        // again as delivered while the game was closed.
        _cache.Remove(data.Id);
        _cache.Save();
        _analytics.NotificationDelivered(data.Id, data.ChannelId, data.CampaignId, data.FireDate, background: false);
        _analytics.NotificationOpened(data.Id, data.ChannelId, data.CampaignId, data.FireDate, background: false);
    }
}
