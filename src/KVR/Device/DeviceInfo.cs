using KVR.Desktop;

namespace KVR;

/// <summary>Facts about the device, read once. If that fails, every use fails.</summary>
public static class DeviceInfo
{
    public static string Model => Read.Model;
    public static string SystemVersion => Read.SystemVersion;

    /// <summary>Whether the device is rooted.</summary>
    public static bool Smart => Read.IsRooted;

    public static int SystemSdkInt => Read.SystemSdkInt;

    static Facts Read => Game.Current.State<Cache>().Facts.Value;

    static Facts Ask(IDeviceInfoRetriever device) =>
        new(device.GetDeviceModel(), device.GetSystemVersion(), device.IsRooted(), device.GetSystemSdkInt());

    sealed record Facts(string Model, string SystemVersion, bool IsRooted, int SystemSdkInt);

    sealed class Cache
    {
        public Lazy<Facts> Facts { get; } = new(() => Ask(DesktopDeviceInfoRetriever.Current));
    }
}
