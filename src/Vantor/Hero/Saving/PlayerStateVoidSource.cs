namespace Vantor.Hero.Saving;

/// <summary>A place for a save that holds nothing and keeps nothing.</summary>
public sealed class PlayerStateVoidSource : IPlayerStateSource
{
    public void Write(string characterDataJson, string inventoryJson, int version) { }

    public string ReadCharacterDataJson() => "";

    public string ReadInventoryJson() => "";

    public int ReadVersion() => PlayerState.NoVersion;

    public void ClearPersistedData() { }
}
