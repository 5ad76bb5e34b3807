using Tessary.Platform.Analytics;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;
using Tessary.Platform.Metagame;
using Tessary.Platform.Notifications;

namespace Tessary.Platform;

/// <summary>The platform's services. Those that a game didn't ask for are null.</summary>
public interface ITessaryPlatform : IDisposable
{
    PlatformEnvironment Environment { get; }
    IPlatformDeviceInfo DeviceInfo { get; }
    IPlatformIdentification Identification { get; }
    IPlatformLogger Logger { get; }
    IAdjust? Adjust { get; }
    IAnalytics? Analytics { get; }
    INotificationCenter? NotificationCenter { get; }
    IMetagameConnection? MetagameConnection { get; }
}
