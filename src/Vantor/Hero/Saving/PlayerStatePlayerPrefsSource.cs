namespace Vantor.Hero.Saving;

/// <summary>Keeps the save in the game's preferences, under three keys that are always written together.</summary>
public sealed class PlayerStatePlayerPrefsSource(string playerPrefsKey) : IPlayerStateSource
{
    const string HeroKey = "_characterData", InventoryKey = "_inventory", VersionKey = "_version";

    static readonly string[] Keys = [HeroKey, InventoryKey, VersionKey];

    readonly Preferences _store = Game.Current.Preferences;

    PlayerStatePlayerPrefsSource(string playerPrefsKey, Preferences store) : this(playerPrefsKey) => _store = store;

    internal bool IsEmpty => ReadCharacterDataJson() == "" && ReadInventoryJson() == "";

    internal bool HasBothHalves => ReadCharacterDataJson() != "" && ReadInventoryJson() != "";

    public void Write(string characterDataJson, string inventoryJson, int version)
    {
        _store.Set(playerPrefsKey + HeroKey, characterDataJson);
        _store.Set(playerPrefsKey + InventoryKey, inventoryJson);
        _store.Set(playerPrefsKey + VersionKey, version);
        _store.SaveAndRenewBackup();
    }

    public string ReadCharacterDataJson() => _store.Text(playerPrefsKey + HeroKey);

    public string ReadInventoryJson() => _store.Text(playerPrefsKey + InventoryKey);

    public int ReadVersion() => (int)_store.Number(playerPrefsKey + VersionKey);

    public void ClearPersistedData()
    {
        _store.DeleteBackup();   // or the next start would bring the hero back
        foreach (string key in Keys)
            _store.Remove(playerPrefsKey + key);
        _store.Save();
    }

    /// <summary>Copies the save to keys that nothing overwrites, and returns their prefix. The next write takes the copy to the disk.</summary>
    public string CopyAside()
    {
        string aside = Enumerable.InfiniteSequence(1, 1).Select(number => $"{playerPrefsKey}_aside{number}")
            .First(prefix => !Keys.Any(key => _store.Has(prefix + key)));
        foreach (string key in Keys.Where(key => _store.Has(playerPrefsKey + key)))
            _store.Set(aside + key, _store.Text(playerPrefsKey + key));
        return aside;
    }

    /// <summary>The save before this one, to be read only.</summary>
    internal PlayerStatePlayerPrefsSource ReadBackup() => new(playerPrefsKey, _store.ReadBackup());

    internal void Restore(PlayerStatePlayerPrefsSource backup) => _store.Restore(backup._store, [.. Keys.Select(key => playerPrefsKey + key)]);
}
