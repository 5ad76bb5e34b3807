namespace Vantor.GameData;

/// <summary>Something that the hero collects in a dungeon: a key, or what a quest asks for.</summary>
/// <param name="PrefabName">The model that lies in the level.</param>
public sealed record DungeonItemRecord(string Id, string Name, string PrefabName, string SpriteName)
{
    static readonly Cached<DungeonItemRecord[]> Rows = VantorGameData.Table<DungeonItemRecord>("dungeon_items - main");

    public static DungeonItemRecord[] FromCSV() => Rows.Value;

    public static DungeonItemRecord GetItem(string id) => FromCSV().Single(item => item.Id == id);

    public string? LoadSprite() => Sprites.Illustration(SpriteName);
}
