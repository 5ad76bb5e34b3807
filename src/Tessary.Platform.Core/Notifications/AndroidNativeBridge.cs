/*
 * Connects the notification center to the system's notification layer and to the permission that
 * it needs. The constructor starts the layer and brings its channels in line with the settings;
 * afterwards the methods pass calls on, and events come back converted. Ids are integers in the
 * layer and invariant text outside it, so scheduling, cancelling and status checks have to agree
 * on that format. Dispose only detaches the handler and leaves the layer running.
 */
using System.Globalization;
using Tessary.Platform.Desktop;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Notifications;

/// <inheritdoc cref="INotificationCenterNativeBridge"/>
sealed class AndroidNativeBridge : INotificationCenterNativeBridge
{
    const string PostNotifications = "android.permission.POST_NOTIFICATIONS";
    /// <summary>
    /// Android made this a runtime permission with API level 33. Below that, the status is
    /// Authorized without a look at the permission.
    /// </summary>
    const int FirstLevelThatAsks = 33;

    readonly INotificationLayer _layer =
        DesktopLayer.Current.Library<INotificationLayer>(() => new DesktopNotificationLayer(DesktopLayer.Current, Game.Current));
    readonly IPermissions _permissions = DesktopLayer.Current.Library<IPermissions>(() => new DesktopPermissions());
    readonly IPlatformDeviceInfo _deviceInfo;

    /// <summary>Starts the layer, and leaves it with just the channels of the settings.</summary>
    public AndroidNativeBridge(
        INotificationCenterOptions settings, IPlatformDeviceInfo deviceInfo, NotificationAnalytics analytics, IPlatformLogger logger)
    {
        _deviceInfo = deviceInfo;
        _layer.Initialize();
        _layer.NotificationReceived += OnReceivedNotification;
        Log.Info("[Notification] Android notification bridge initialized.");

        foreach (NotificationChannel channel in _layer.GetChannels())
        {
            // A channel with a vibration pattern is deleted even when the settings contain it; the
            // next loop then registers it anew.
            if (channel.VibrationPattern is not null || !settings.ChannelData.Contains(channel))
                _layer.DeleteChannel(channel.Id);
        }
        foreach (NotificationChannel channel in settings.ChannelData)
            _layer.RegisterChannel(channel);
        // Comes after both loops, so that the report shows the channels as they now stand.
        analytics.ChannelStatus(_layer.GetChannels());
        Log.Info("[Notification] Android channels registered.");
    }

    public event Action<AuthorizationStatus, bool>? AuthorizationChanged;
    public event Action<NotificationData>? NotificationReceived;

    /// <summary>A system without an API level, as every desktop is, needs no permission.</summary>
    public AuthorizationStatus AuthorizationStatus =>
        _deviceInfo.System.Android?.APILevel >= FirstLevelThatAsks && !_permissions.IsGranted(PostNotifications)
            ? AuthorizationStatus.Denied
            : AuthorizationStatus.Authorized;

    public void RequestAuthorization()
    {
        // A player who has already allowed notifications isn't asked, and AuthorizationChanged
        // isn't raised either.
        if (AuthorizationStatus != AuthorizationStatus.Authorized)
            _permissions.Request(PostNotifications, OnPermissionAnswered);
    }

    /// <summary>
    /// The returned text is what CancelScheduledNotification and CheckNotificationStatus parse back
    /// into the layer's number. A missing channel is passed on as an empty string.
    /// </summary>
    public string ScheduleLocalNotification(INotification notification) =>
        _layer.Send(notification.ToAndroidNotification(), notification.ChannelId ?? "").ToString(CultureInfo.InvariantCulture);

    public void CancelAllScheduledNotifications() => _layer.CancelAllScheduled();

    public Result CancelScheduledNotification(string id)
    {
        // An id such as "abc" gives an error and never reaches the layer. Success only says that
        // the number was passed on, not that such a notification existed.
        if (!int.TryParse(id, CultureInfo.InvariantCulture, out int number))
            return Result.Error(new ArgumentException("The id parameter is invalid."));
        _layer.CancelScheduled(number);
        return Result.Success;
    }

    /// <summary>
    /// An id that is no number counts as Unavailable instead of raising an error.
    /// </summary>
    public NotificationStatus CheckNotificationStatus(string id) =>
        int.TryParse(id, CultureInfo.InvariantCulture, out int number) ? _layer.StatusOf(number) : NotificationStatus.Unavailable;

    public void ClearNotificationsFromStatusBar() => _layer.CancelAllDisplayed();

    public bool TryToGetLastInteractedNotification(out NotificationData data)
    {
        NotificationIntent? opening = _layer.GetOpeningIntent();
        // If no notification opened the game, data is the default value and the result is false.
        data = opening?.ToNotificationData() ?? default;
        return opening is not null;
    }

    public void OpenNotificationSettings() => _layer.OpenSettings();

    public void Dispose() => _layer.NotificationReceived -= OnReceivedNotification;

    /// <summary>
    /// Any answer but Granted is reported as Denied. The second argument is true only when the
    /// player is not to be asked again.
    /// </summary>
    void OnPermissionAnswered(PermissionAnswer answer) => AuthorizationChanged?.Invoke(
        answer == PermissionAnswer.Granted ? AuthorizationStatus.Authorized : AuthorizationStatus.Denied,
        answer == PermissionAnswer.DeniedAndDontAskAgain);

    /// <summary>
    /// While nobody listens the intent isn't converted at all, because the null check comes before
    /// the argument is evaluated.
    /// </summary>
    void OnReceivedNotification(NotificationIntent intent) => NotificationReceived?.Invoke(intent.ToNotificationData());
}
