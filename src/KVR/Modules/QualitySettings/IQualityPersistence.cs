namespace KVR.Modules.QualitySettings;

/// <summary>Keeps a base quality from one run to the next.</summary>
public interface IQualityPersistence<TBaseQuality> where TBaseQuality : struct, Enum
{
    bool TryGetPersistedQuality(out TBaseQuality quality);

    /// <summary>Null removes what is stored.</summary>
    void SetPersistedQuality(TBaseQuality? quality, bool autoSave = true);

    void Save();

    string GetPersistQualityKey();
}
