namespace Vantor.Hero.Saving;

/// <summary>Where a save lives: two texts and a version. Texts that aren't there read as empty.</summary>
public interface IPlayerStateSource
{
    void Write(string characterDataJson, string inventoryJson, int version);

    string ReadCharacterDataJson();

    string ReadInventoryJson();

    int ReadVersion();

    void ClearPersistedData();
}
