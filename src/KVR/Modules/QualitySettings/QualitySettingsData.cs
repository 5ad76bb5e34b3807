using Tessary.Platform.Desktop;

namespace KVR.Modules.QualitySettings;

/// <summary>What a tool needs to renew the <see cref="DeviceTierData"/> and to try it out. No running game reads it.</summary>
public sealed class QualitySettingsData : ModuleData
{
    public static string DefaultDeviceTierRemoteFile => $"https://{DesktopLayer.Current.Settings.ContentDeliveryHost}/device+tiers.csv";

    public string? RemoteTierDataURI { get; set; }
    public bool UpdateBeforeBuild { get; set; } = true;
    public string? MockedDeviceTier { get; set; }
    public DeviceSpecs MockedSpecs { get; set; }

    public override ModuleData? ConfigObject => Load();

    public static QualitySettingsData? Load() => Load<QualitySettingsData>();

    public void Unload() => (RemoteTierDataURI, MockedDeviceTier, MockedSpecs) = (null, null, default);

    public void Reset() => RemoteTierDataURI = DefaultDeviceTierRemoteFile;
}
