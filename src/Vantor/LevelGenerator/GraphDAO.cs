using System.Text.Json.Serialization;

namespace Vantor.LevelGenerator;

/// <summary>A mission graph as a level file spells it: each way names its two rooms.</summary>
public sealed record GraphDAO(
    [property: JsonPropertyName("nodes")] IReadOnlyList<LevelGraphNode>? Nodes,
    [property: JsonPropertyName("edges")] IReadOnlyList<GraphDAO.EdgeDAO>? Edges)
{
    public static GraphDAO FromGraph(LevelGraph graph) =>
        new(graph.GetAllNodes(), graph.GetAllConnections().ConvertAll(edge => new EdgeDAO(edge.From.Name, edge.To.Name)));

    public sealed record EdgeDAO([property: JsonPropertyName("fromID")] string FromID, [property: JsonPropertyName("toID")] string ToID);
}
