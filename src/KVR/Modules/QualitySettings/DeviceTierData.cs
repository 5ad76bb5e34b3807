using Tessary.Platform.Device;

namespace KVR.Modules.QualitySettings;

/// <summary>The tiers of all known devices. Where something is listed twice, the first entry holds.</summary>
public sealed class DeviceTierData : ModuleData
{
    public IReadOnlyList<PlatformTierConfig>? Platforms { get; set; }

    public static DeviceTierData? Load() => Load<DeviceTierData>();

    public void Unload() => Platforms = null;

    public IReadOnlyList<TierMap>? FindDevicesForPlatform(PlatformType platform) =>
        Platforms?.FirstOrDefault(entry => entry.Platform == platform).Devices;

    /// <summary>Empty for a system that isn't listed, and null for a model that isn't.</summary>
    public string? FindTierForDevice(PlatformType platform, string? model) =>
        FindDevicesForPlatform(platform) is { } devices ? devices.FirstOrDefault(device => device.Model == model).Tier : "";
}
