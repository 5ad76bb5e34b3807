using Tessary.Platform.Device;

namespace Tessary.Platform.Desktop;

/// <summary>A desktop has no older ids, no native code that sends requests, and no virtual machine to which threads must be attached.</summary>
public class DesktopPlatformLibrary(DesktopLayer layer, TimeProvider clock) : IPlatformLibrary
{
    public string DeviceName => Environment.MachineName;
    public string DeviceModel => layer.DeviceModel;
    public string? BuildNumber => layer.Application.BuildNumber;
    public virtual string? LegacyDeviceId => null;
    public virtual string? LegacyFirstInstallDate => null;

    public virtual SystemInfo System => new(
        OperatingSystem.IsWindows() ? PlatformType.Windows : OperatingSystem.IsMacOS() ? PlatformType.Mac : PlatformType.Linux,
        Environment.OSVersion.Version.ToString());

    /// <summary>A computer that is set to no language or country reports English, and no country.</summary>
    public RegionInfo Region
    {
        get
        {
            string[] culture = Game.PlayerCulture.Name.Split('-');
            string country = culture.Skip(1).FirstOrDefault(part => part.Length == 2) ?? "";
            TimeSpan offset = clock.GetLocalNow().Offset;
            return new(country, culture[0].Length > 0 ? culture[0] : "en", $@"{(offset < TimeSpan.Zero ? '-' : '+')}{offset:hh\:mm}");
        }
    }

    public virtual void SetPlatformHeaderFromJSON(string json) { }

    public virtual void AttachCurrentThread() { }

    public virtual void DetachCurrentThread() { }
}
