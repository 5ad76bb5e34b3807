using System.Globalization;
using System.Runtime.InteropServices;
using Tessary.Platform.Desktop;

namespace KVR.Desktop;

/// <summary>Tells the same facts as the platform's library. A desktop isn't rooted, and has no API level.</summary>
public partial class DesktopDeviceInfoRetriever(DesktopLayer layer) : IDeviceInfoRetriever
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

    /// <summary>On Linux and on a Mac the timer stands still while the computer sleeps, so there the kernel is asked.</summary>
    public virtual long GetSystemBootTime()
    {
        if (File.Exists(KernelStatistics)
            && File.ReadLines(KernelStatistics).FirstOrDefault(line => line.StartsWith(BootLine, StringComparison.Ordinal)) is { } boot)
        {
            return 1000 * long.Parse(boot.AsSpan(BootLine.Length), CultureInfo.InvariantCulture);
        }
        long[] secondsAndRest = new long[2];
        nint size = secondsAndRest.Length * sizeof(long);
        return OperatingSystem.IsMacOS() && AskKernel("kern.boottime", secondsAndRest, ref size, 0, 0) == 0
            ? 1000 * secondsAndRest[0]
            : TimeProvider.System.GetUtcNow().ToUnixTimeMilliseconds() - Environment.TickCount64;
    }

    [LibraryImport("libc", EntryPoint = "sysctlbyname", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int AskKernel(string name, [Out] long[] value, ref nint size, nint newValue, nint newSize);
}
