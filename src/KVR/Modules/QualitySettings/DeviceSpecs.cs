using Tessary.Platform.Desktop;
using Tessary.Platform.Device;

namespace KVR.Modules.QualitySettings;

/// <summary>A device, as far as its quality depends on it.</summary>
public readonly record struct DeviceSpecs(PlatformType Platform, string? Model, string? GraphicsCardName)
{
    public static DeviceSpecs GetCurrentDevice() =>
        new(DesktopLayer.Current.Platform.System.Platform, DeviceInfo.Model, Game.Current.State<Display>().GraphicsCardName);

    /// <summary>Reads the whole table for each call.</summary>
    public static string? FindTierForDeviceSlow(DeviceSpecs device)
    {
        var table = DeviceTierData.Load();
        string? tier = table?.FindTierForDevice(device.Platform, device.Model);
        table?.Unload();
        return tier;
    }

    public override string ToString() => $"platform: {Platform}, model: {Model}, graphicsCardName: {GraphicsCardName}";
}
