using System.Runtime.InteropServices;

namespace Vantor.Desktop.Hosting;

/// <summary>Whether the machine drains a battery. It is asked on another thread, since some batteries take their time to answer.</summary>
sealed unsafe partial class PowerSupply : IDisposable
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(5);

    readonly Timer _timer;
    volatile bool _isPluggedIn;

    public PowerSupply() => _timer = new(_ => _isPluggedIn = !IsOnBattery(), null, TimeSpan.Zero, Interval);

    public bool IsPluggedIn => _isPluggedIn;

    /// <summary>Takes Linux's folder of power supplies. Those with the scope "Device" feed a mouse or the like.</summary>
    public static bool IsAnyDischarging(string supplies)
    {
        try
        {
            return Directory.Exists(supplies) && Directory.EnumerateDirectories(supplies)
                .Any(supply => Says(Path.Combine(supply, "status"), "Discharging") && !Says(Path.Combine(supply, "scope"), "Device"));
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))   // a battery that won't tell is spared
        {
            return true;
        }

        static bool Says(string file, string word) => File.Exists(file) && File.ReadAllText(file).Trim() == word;
    }

    public void Dispose() => _timer.Dispose();

    static bool IsOnBattery()
    {
        const int StatusSize = 12, Offline = 0, Unlimited = -2;
        if (OperatingSystem.IsWindows())
        {
            byte* status = stackalloc byte[StatusSize];
            return GetSystemPowerStatus(status) == 0 || status[0] == Offline;
        }
        return OperatingSystem.IsMacOS() ? IOPSGetTimeRemainingEstimate() != Unlimited : IsAnyDischarging("/sys/class/power_supply");
    }

    [LibraryImport("kernel32")]
    private static partial int GetSystemPowerStatus(byte* status);

    [LibraryImport("/System/Library/Frameworks/IOKit.framework/IOKit")]
    private static partial double IOPSGetTimeRemainingEstimate();
}
