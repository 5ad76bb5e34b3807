using System.Text.Json.Serialization;

namespace Vantor.LevelGenerator;

/// <summary>One thing that a room of the mission graph holds.</summary>
public sealed class LevelGraphSubNode : ILevelGraphPart
{
    public enum SubNodeType { Item, Treasure, OptionalEnemy, Fountain, SupportItem, Altar, Teleporter, Pet }

    public SubNodeType Type { get; init; }

    [JsonPropertyName("name")]
    public string Name { get; init; } = "";

    /// <summary>The id of a quest item or key.</summary>
    [JsonPropertyName("itemData")]
    public string? ItemData { get; init; }

    [JsonPropertyName("petName")]
    public string? PetName { get; init; }

    [JsonPropertyName("petLevel")]
    public int PetLevel { get; init; }

    /// <summary>The fight guards something that the hero must have.</summary>
    [JsonPropertyName("mandatory")]
    public bool Mandatory { get; init; }

    [JsonPropertyName("difficulty")]
    public LevelGraphNode.NodeDifficulty Difficulty { get; init; }

    /// <summary>What the fight guards.</summary>
    [JsonPropertyName("childNode")]
    public LevelGraphSubNode? ChildNode { get; init; }

    /// <summary>This one, what it guards, and so on.</summary>
    public IEnumerable<LevelGraphSubNode> Chain()
    {
        for (LevelGraphSubNode? member = this; member is not null; member = member.ChildNode)
            yield return member;
    }

    /// <summary>Copies only kind, item and what is guarded: a level has one pet, and each fight its own difficulty.</summary>
    public LevelGraphSubNode Copy(Func<SubNodeType, string> name) =>
        new() { Type = Type, Name = name(Type), ItemData = ItemData, ChildNode = ChildNode?.Copy(name) };

    public override string ToString() => Name;
}
