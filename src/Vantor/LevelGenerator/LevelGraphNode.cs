using System.Text.Json.Serialization;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.LevelGenerator;

/// <summary>One room of the mission graph, with all that it holds.</summary>
public sealed class LevelGraphNode : ILevelGraphPart
{
    const int MostSubNodes = 4;

    /// <summary>Levels can be built only of Start, End, Enemy, KeyGate and Empty; files may name the others.</summary>
    public enum NodeType { Start, End, Enemy, KeyGate, KeyGateOptional, Empty, Item, Treasure, SupportItem, OptionalEnemy, GuardedTreasure, Pet }

    public enum NodeDifficulty { EASY, MEDIUM, HARD }

    [JsonPropertyName("name")]
    public string Name { get; init; } = "";

    [JsonPropertyName("type")]
    public NodeType Type { get; set; }

    /// <summary>The room lies on the way from start to exit, or holds something without which the exit stays shut.</summary>
    [JsonPropertyName("_mainPath")]
    public bool MainPath { get; init; }

    /// <summary>Never null, even where a file says so.</summary>
    [JsonPropertyName("subNodes")]
    public List<LevelGraphSubNode> SubNodes { get; init => field = value ?? []; } = [];

    /// <summary>The gate can be neither picked nor bashed.</summary>
    [JsonPropertyName("gateRequiresKey")]
    public bool GateRequiresKey { get; set; }

    /// <summary>The id of the gate, one of <see cref="GateIds"/>.</summary>
    [JsonPropertyName("itemName")]
    public string? ItemName { get; set; }

    [JsonPropertyName("_nodeDifficulty")]
    public NodeDifficulty Difficulty { get; set; }

    public bool Holds(SubNodeType type) => SubNodes.Exists(subNode => subNode.Type == type);

    public void AddSubNode(LevelGraphSubNode subNode) => SubNodes.Add(subNode);

    public bool CanAddSubNode(SubNodeType type)
    {
        if (type == SubNodeType.Pet)
            return SubNodes.Count == 0;
        if (SubNodes.Count >= MostSubNodes || Holds(SubNodeType.Pet) || (type == SubNodeType.Fountain && Holds(type)))
            return false;
        return Type != NodeType.Start && (Type != NodeType.End || type == SubNodeType.Treasure);
    }

    public LevelGraphNode Copy(string name, Func<SubNodeType, string> nameSubNode) => new()
    {
        Name = name,
        Type = Type,
        MainPath = MainPath,
        SubNodes = SubNodes.ConvertAll(subNode => subNode.Copy(nameSubNode)),
        GateRequiresKey = GateRequiresKey,
        ItemName = ItemName,
        Difficulty = Difficulty,
    };

    public override string ToString() => Name;
}
