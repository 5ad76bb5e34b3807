using System.Globalization;
using Tessary.Platform.Desktop;

namespace KVR.Desktop;

/// <summary>Tells the same facts as the platform's library. A desktop isn't rooted, and has no API level.</summary>
public class DesktopDeviceInfoRetriever(DesktopLayer layer) : IDeviceInfoRetriever
{
    const string KernelStatistics = "/proc/stat", BootLine = "btime ";

    /// <summary>That of the running game: one of these, unless it was replaced.</summary>
    internal static IDeviceInfoRetriever Current =>
        DesktopLayer.Current.Library<IDeviceInfoRetriever>(() => new DesktopDeviceInfoRetriever(DesktopLayer.Current));

    public string GetDeviceModel() => layer.Platform.DeviceModel;

    public string GetSystemVersion() => layer.Platform.System.Version;

    public bool IsRooted() => false;

    public int GetSystemSdkInt() => layer.Platform.System.Android?.APILevel ?? 0;

    public string GetRegionCode() => layer.Platform.Region.CountryCode;

    public string GetLanguageCode() => layer.Platform.Region.LanguageCode;

    public string GetRegionTimezone() => layer.Platform.Region.TimeZoneOffset;

    /// <summary>On Linux the timer stands still while the computer sleeps, so there the kernel is asked.</summary>
    public virtual long GetSystemBootTime() =>
        File.Exists(KernelStatistics)
        && File.ReadLines(KernelStatistics).FirstOrDefault(line => line.StartsWith(BootLine, StringComparison.Ordinal)) is { } boot
            ? 1000 * long.Parse(boot.AsSpan(BootLine.Length), CultureInfo.InvariantCulture)
            : TimeProvider.System.GetUtcNow().ToUnixTimeMilliseconds() - Environment.TickCount64;
}
