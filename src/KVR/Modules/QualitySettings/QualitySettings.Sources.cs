namespace KVR.Modules.QualitySettings;

/// <summary>Where a base quality comes from: what was stored, or else the device.</summary>
partial class QualitySettings<TBaseQuality, TContext, TRuntimeQuality>
{
    public IQualityPersistence<TBaseQuality>? Persistence { get; } = persistence;
    public bool WasPersistenceSaved { get; private set; } = true;

    public bool TryGetPersistedOrDeviceQuality(out TBaseQuality foundQuality) =>
        TryGetPersistedQuality(out foundQuality) || TryGetDeviceQuality(out foundQuality) || None(out foundQuality);

    public bool TryGetPersistedQuality(out TBaseQuality persistedQuality) =>
        (Persistence != null && Persistence.TryGetPersistedQuality(out persistedQuality)) || None(out persistedQuality);

    /// <summary>Null removes what is stored. The persistence saves by itself, whatever <paramref name="autoSave"/> says.</summary>
    public bool TrySetPersistedQuality(TBaseQuality? newPersistedQuality, bool autoSave = true)
    {
        if (Persistence is null)
            return false;
        Persistence.SetPersistedQuality(newPersistedQuality);
        WasPersistenceSaved = false;
        return !autoSave || TrySavePersistence();
    }

    public bool TrySavePersistence()
    {
        if (Persistence is null)
            return false;
        Persistence.Save();
        WasPersistenceSaved = true;
        return true;
    }

    public bool TryGetDeviceQuality(out TBaseQuality deviceQuality)
    {
        var device = DeviceSpecs.GetCurrentDevice();
        return TryClassifyDevice(device, DeviceSpecs.FindTierForDeviceSlow(device), out deviceQuality);
    }

    public abstract bool TryClassifyDevice(DeviceSpecs device, string? tier, out TBaseQuality deviceQuality);

    static bool None(out TBaseQuality quality)
    {
        quality = default;
        return false;
    }
}
