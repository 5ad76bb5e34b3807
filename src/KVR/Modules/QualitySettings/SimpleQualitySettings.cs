namespace KVR.Modules.QualitySettings;

/// <summary>Three levels and no contexts: the base quality is what is drawn.</summary>
public class SimpleQualitySettings : QualitySettings<SimpleQuality, SimpleContext, SimpleQuality>
{
    protected SimpleQualitySettings(SimpleQuality defaultQuality) : base(defaultQuality) { }

    /// <summary>Begins at the stored level, or else the device's, or else the default. Beginning at Low is no switch, and nobody is told.</summary>
    public static SimpleQualitySettings Initialize(
        SimpleQuality defaultQuality, bool tryPersistenceAndClassification = true, Action<QualitySwitch>? onApplyQuality = null)
    {
        var settings = new SimpleQualitySettings(defaultQuality);
        settings.OnApplyQuality += onApplyQuality;
        SimpleQuality level = tryPersistenceAndClassification && settings.TryGetPersistedOrDeviceQuality(out SimpleQuality found)
            ? found
            : defaultQuality;
        settings.Initialize(level, SimpleContext.Default);
        return settings;
    }

    public override SimpleQuality SelectRuntimeQuality(SimpleQuality baseQuality, SimpleContext context) => baseQuality;

    public override void GetBaseQualityAndContextFromRuntime(
        SimpleQuality runtimeQuality, out SimpleQuality baseQuality, out SimpleContext context) =>
        (baseQuality, context) = (runtimeQuality, SimpleContext.Default);

    public override bool TryClassifyDevice(DeviceSpecs device, string? tier, out SimpleQuality deviceQuality)
    {
        SimpleQuality? quality = tier switch
        {
            "Tier 1" or "Tier 2" => SimpleQuality.High,
            "Tier 3" or "Tier 4" => SimpleQuality.Medium,
            "Tier 5" or "Tier 6" => SimpleQuality.Low,
            _ => null,
        };
        deviceQuality = quality ?? SimpleQuality.Low;
        return quality != null;
    }
}
