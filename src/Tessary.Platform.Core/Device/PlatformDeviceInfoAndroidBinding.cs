using System.Diagnostics.CodeAnalysis;
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Device;

/// <summary>Keeps what the platform's library says of the device.</summary>
public sealed class PlatformDeviceInfoAndroidBinding : IPlatformDeviceInfoBinding
{
    readonly IPlatformLibrary _bridge = DesktopLayer.Current.Platform;

    public PlatformDeviceInfoAndroidBinding() => Refresh();

    public SystemInfo System { get; private set; }
    public RegionInfo Region { get; private set; }
    public string Model { get; private set; }

    [MemberNotNull(nameof(Model))]
    public void Refresh() => (System, Region, Model) = (_bridge.System, _bridge.Region, _bridge.DeviceModel);
}
