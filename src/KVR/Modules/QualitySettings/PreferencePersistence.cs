using System.Runtime.CompilerServices;

namespace KVR.Modules.QualitySettings;

/// <summary>Keeps the quality's number in the preferences, and hands back whatever number it finds there.</summary>
public sealed class PreferencePersistence<TBaseQuality> : IQualityPersistence<TBaseQuality> where TBaseQuality : struct, Enum
{
    const string Key = "QualitySettings.Level";

    /// <summary>A game raises it to forget what was stored under an older way of sorting devices.</summary>
    public int ClassifierVersionNumber { get; init; }

    static Preferences Store => Game.Current.Preferences;

    public bool TryGetPersistedQuality(out TBaseQuality quality)
    {
        quality = Unsafe.BitCast<int, TBaseQuality>(int.CreateSaturating(Store.Number(GetPersistQualityKey())));
        return Store.Has(GetPersistQualityKey());
    }

    public void SetPersistedQuality(TBaseQuality? quality, bool autoSave = true)
    {
        if (quality is { } level)
            Store.Set(GetPersistQualityKey(), Unsafe.BitCast<TBaseQuality, int>(level));
        else
            Store.Remove(GetPersistQualityKey());
        if (autoSave)
            Save();
    }

    public void Save() => Store.Save();

    public string GetPersistQualityKey() => ClassifierVersionNumber < 1 ? Key : $"{Key}{ClassifierVersionNumber}";
}
