namespace Vantor.GameData;

/// <summary>An item or a book that one of a new hero's first runs is sure to drop.</summary>
/// <param name="LevelNumber">The run, counted from 1.</param>
public sealed record NewPlayerScriptedDropRecord(
    int LevelNumber, string ItemType, int? ItemLevelOffset, string ItemRarity, string BookType, int? BookLevel)
{
    static readonly Cached<NewPlayerScriptedDropRecord[]> Rows =
        VantorGameData.Table<NewPlayerScriptedDropRecord>("new_player_scripted_rolls - loot");

    public static NewPlayerScriptedDropRecord[] FromCSV() => Rows.Value;

    public static NewPlayerScriptedDropRecord[] GetDropsForLevel(int level) => Array.FindAll(FromCSV(), drop => drop.LevelNumber == level);
}
