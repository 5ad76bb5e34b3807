using Tessary.Platform.Analytics;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Notifications;

/// <summary>The notification center while the platform is built: it is initialised once, and then its instance is handed out.</summary>
public interface INotificationCenterInternal
{
    INotificationCenter Instance { get; }

    void Initialize(
        INotificationCenterOptions options, IAnalytics analytics, IPlatformDeviceInfo deviceInfo, IPlatformLogger logger,
        IPlatformIdentification identification);
}
