using Tessary.Platform.ApplicationEvents;

namespace Tessary.Platform.Device;

/// <summary>The device's facts, read anew whenever the player comes back: he may have changed them meanwhile.</summary>
public sealed class PlatformDeviceInfo : IPlatformDeviceInfo
{
    readonly PlatformDeviceInfoAndroidBinding _binding = new();

    public PlatformDeviceInfo(IPlatformApplicationEvents platformApplicationEvents) =>
        platformApplicationEvents.ApplicationEnteredForeground += _binding.Refresh;

    public SystemInfo System => _binding.System;
    public RegionInfo Region => _binding.Region;
    public string Model => _binding.Model;

    public override string ToString() => $"PlatformDeviceInfo: Model={Model}, Region={{ {Region} }}, System={{ {System} }}";
}
