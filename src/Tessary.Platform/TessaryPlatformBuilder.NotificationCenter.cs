/*
 * Sets up the notification center during the build, after analytics; without its options or
 * without analytics it leaves the platform as it is and logs nothing.
 */
using Tessary.Platform.Notifications;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    NotificationCenterOptions? _notificationCenterOptions;

    /// <summary>Needs analytics.</summary>
    public TessaryPlatformBuilder WithNotificationCenter(NotificationCenterOptions options) => With(ref _notificationCenterOptions, options);

    void BuildNotificationCenter(TessaryPlatform platform)
    {
        if (_notificationCenterOptions is not { } options || platform.Analytics is not { } analytics)
            return;
        var center = new NotificationCenter();
        center.Initialize(options, analytics, platform.DeviceInfo, platform.Logger, platform.Identification);
        // The platform gets the center's Instance, read once Initialize has run.
        platform.NotificationCenter = center.Instance;
    }
}
