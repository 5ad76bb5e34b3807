using System.Text.Json;
using System.Text.Json.Serialization;
using static Vantor.LevelGenerator.LevelGraphNode;

namespace Vantor.LevelGenerator;

/// <summary>A mission graph and its enemies, written by hand into a file of content/Levels. Only where the rooms lie is left to the seed.</summary>
public sealed record PredefinedLevelData(LevelGraph Graph, EnemyMapping Enemies)
{
    static readonly JsonSerializerOptions Options = new() { WriteIndented = true, Converters = { new JsonStringEnumConverter() } };

    /// <param name="path">In the content, without its ending.</param>
    public static PredefinedLevelData Load(string path) => Game.Current.Assets.ParseDispensable($"{path}.json", Deserialize);

    /// <summary>Reads a level, or a bare graph without enemies.</summary>
    public static PredefinedLevelData Deserialize(string text)
    {
        LevelFile? file = JsonSerializer.Deserialize<LevelFile>(text, Options);
        return file?.Graph is null
            ? new(Build(JsonSerializer.Deserialize<GraphFile>(text, Options)), new())
            : new(Build(file.Graph), new(file.Enemies?.EnemiesInLevel ?? throw new JsonException("A level needs \"enemies\".")));
    }

    /// <summary>The text of a file; a grown level is a good start for a hand-made one.</summary>
    public string Serialize()
    {
        var graph = new GraphFile(Graph.AllNodes, [.. Graph.Edges.Select(edge => new EdgeFile(edge.From.Name, edge.To.Name))]);
        return JsonSerializer.Serialize(new LevelFile(graph, new(Enemies.GetFullMapping())), Options);
    }

    static LevelGraph Build(GraphFile? file)
    {
        if (file is not { Nodes: { } nodes, Edges: { } edges })
            throw new JsonException("A graph needs \"nodes\" and \"edges\".");

        var graph = new LevelGraph(nodes, OfType(NodeType.Start), OfType(NodeType.End));
        foreach (EdgeFile edge in edges)
            graph.Connect(Named(edge.From), Named(edge.To));
        return graph.GetShortestPathBetween(graph.StartNode, graph.EndNode) is null
            ? throw new JsonException($"No way leads from the start to the exit '{graph.EndNode}'.")
            : graph;

        LevelGraphNode OfType(NodeType type) => One(node => node.Type == type, $"of type {type}");

        LevelGraphNode Named(string name) => One(node => node.Name == name, $"called '{name}'");

        LevelGraphNode One(Func<LevelGraphNode, bool> matches, string what) =>
            nodes.Where(matches).ToList() is [var only] ? only : throw new JsonException($"A graph needs exactly one node {what}.");
    }

    sealed record LevelFile([property: JsonPropertyName("graph")] GraphFile? Graph, [property: JsonPropertyName("enemies")] EnemiesFile? Enemies);

    sealed record GraphFile(
        [property: JsonPropertyName("nodes")] IReadOnlyList<LevelGraphNode>? Nodes, [property: JsonPropertyName("edges")] EdgeFile[]? Edges);

    sealed record EdgeFile([property: JsonPropertyName("fromID")] string From, [property: JsonPropertyName("toID")] string To);

    sealed record EnemiesFile([property: JsonPropertyName("enemiesInLevel")] Dictionary<string, EnemyGroup>? EnemiesInLevel);
}
