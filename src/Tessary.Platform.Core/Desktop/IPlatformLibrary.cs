using Tessary.Platform.Device;

namespace Tessary.Platform.Desktop;

/// <summary>The platform's own library on the side of the operating system.</summary>
public interface IPlatformLibrary
{
    string DeviceName { get; }
    string DeviceModel { get; }
    SystemInfo System { get; }
    RegionInfo Region { get; }
    string? BuildNumber { get; }

    /// <summary>What an older version of the services has recorded on this device, if anything.</summary>
    string? LegacyDeviceId { get; }

    /// <inheritdoc cref="LegacyDeviceId"/>
    string? LegacyFirstInstallDate { get; }

    /// <summary>Tells native code which headers its own requests must carry.</summary>
    void SetPlatformHeaderFromJSON(string json);

    /// <summary>Lets a pool thread call native code, until <see cref="DetachCurrentThread"/>.</summary>
    void AttachCurrentThread();

    void DetachCurrentThread();
}
