namespace Tessary.Platform.Device;

/// <summary>The computer that the game runs on.</summary>
public interface IPlatformDeviceInfo
{
    SystemInfo System { get; }
    RegionInfo Region { get; }
    string Model { get; }
}
