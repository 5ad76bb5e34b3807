using KVR.Desktop;

namespace KVR;

/// <summary>When the device was started, by its own clock.</summary>
public static class BootTimePlugin
{
    public static readonly DateTime Epoch = DateTime.UnixEpoch;

    public static DateTime GetUtcBootTime() => Epoch.AddMilliseconds(DesktopDeviceInfoRetriever.Current.GetSystemBootTime());
}
