namespace Vantor.LevelGenerator.Rooms;

/// <summary>Which nodes may get a custom room. Each "Specific" switch turns on the test that follows it.</summary>
public sealed record RoomSelectionConditions
{
    const float UsualUsedShare = 0.5f;

    public bool SpecificNodeType { get; init; }
    public LevelGraphNode.NodeType RequiredNodeType { get; init; }

    public bool SpecificMainPathSetting { get; init; }
    public bool MainPathOnly { get; init; }

    public bool SpecificConnectionCount { get; init; }
    public int ConnectionsMin { get; init; }
    public int ConnectionsMax { get; init; }

    public bool SpecificMinimumUsedAreaSize { get; init; }
    public float MinUsedAreaPercentage { get; init; }

    public bool SpecificAllowAlternativePathSetting { get; init; }
    public bool AllowPlacingOnAlternativePath { get; init; }

    /// <summary>The share of the room that a node's contents must fill.</summary>
    public float MinUsedShare => SpecificMinimumUsedAreaSize ? MinUsedAreaPercentage : UsualUsedShare;

    public bool Admit(LevelGraphNode node, LevelGraph graph)
    {
        int connections = graph.CountConnections(node);
        return (!SpecificNodeType || node.Type == RequiredNodeType)
            && (!SpecificMainPathSetting || !MainPathOnly || node.MainPath)
            && (!SpecificAllowAlternativePathSetting || AllowPlacingOnAlternativePath || !graph.NodeIsOnAlternativePath(node))
            && (!SpecificConnectionCount || (ConnectionsMin <= connections && connections <= ConnectionsMax));
    }
}
