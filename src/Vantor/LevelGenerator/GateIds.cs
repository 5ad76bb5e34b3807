namespace Vantor.LevelGenerator;

/// <summary>The kinds of gates, as mission graphs name them.</summary>
public static class GateIds
{
    public const string Star = "purple_gate", Moon = "blue_gate", Sun = "dungeon_gate", TreasureRoom = "treasure_room_gate";

    /// <summary>The gates that have a key, with the key's item id.</summary>
    public static IReadOnlyList<(string Gate, string Key)> WithKeys { get; } = [(Star, "Star Key"), (Moon, "Moon Key"), (Sun, "Sun Key")];
}
