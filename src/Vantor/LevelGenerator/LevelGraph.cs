using System.Text.Json;
using static Vantor.LevelGenerator.LevelGraphNode;

namespace Vantor.LevelGenerator;

/// <summary>
/// The mission graph: which rooms a level has and how they are joined.
/// Every answer comes in the order of the two lists, and seeded picks index into them: the order is part of the level.
/// </summary>
public sealed class LevelGraph
{
    readonly List<LevelGraphNode> _nodes;
    readonly List<LevelGraphConnection> _edges = [];

    /// <summary>The smallest level: a start that leads to the exit.</summary>
    public LevelGraph(LevelGraphNode start, LevelGraphNode end) : this([start, end], start, end) => Connect(start, end);

    /// <summary>Rooms that are not joined yet.</summary>
    public LevelGraph(IEnumerable<LevelGraphNode> nodes, LevelGraphNode start, LevelGraphNode end)
    {
        _nodes = [.. nodes];
        StartNode = start;
        EndNode = end;
    }

    public LevelGraphNode StartNode { get; }

    public LevelGraphNode EndNode { get; }

    public IReadOnlyList<LevelGraphNode> AllNodes => _nodes;

    public IReadOnlyList<LevelGraphConnection> Edges => _edges;

    /// <summary>Throws, with its reason, when the file holds no level that can be finished.</summary>
    public static LevelGraph FromDAO(GraphDAO? dao)
    {
        if (dao is not { Nodes: { } nodes, Edges: { } edges })
            throw new JsonException("A graph needs \"nodes\" and \"edges\".");

        var graph = new LevelGraph(nodes, OfType(NodeType.Start), OfType(NodeType.End));
        foreach ((string from, string to) in edges)
            graph.Connect(Named(from), Named(to));
        return graph.GetPathToStartFrom(graph.EndNode) is null
            ? throw new JsonException($"No way leads from the start to the exit '{graph.EndNode}'.")
            : graph;

        LevelGraphNode OfType(NodeType type) => One(node => node.Type == type, $"of type {type}");

        LevelGraphNode Named(string name) => One(node => node.Name == name, $"called '{name}'");

        LevelGraphNode One(Func<LevelGraphNode, bool> matches, string what) =>
            nodes.Where(matches).ToList() is [var only] ? only : throw new JsonException($"A graph needs exactly one node {what}.");
    }

    public IReadOnlyList<LevelGraphNode> GetAllNodes() => _nodes;

    /// <summary>A copy, which stays as it is while the graph changes.</summary>
    public List<LevelGraphConnection> GetAllConnections() => [.. _edges];

    public List<LevelGraphConnection> GetConnectionsWith(LevelGraphNode node) => _edges.FindAll(edge => edge.Contains(node));

    public List<LevelGraphNode> GetNodesConnectedWith(LevelGraphNode node) => GetConnectionsWith(node).ConvertAll(edge => edge.OtherEnd(node));

    /// <summary>Where the first edge into the room comes from; null for the start.</summary>
    public LevelGraphNode? GetPreviousNode(LevelGraphNode node) => _edges.Find(edge => edge.To == node)?.From;

    public int CountConnections(LevelGraphNode node) => _edges.Count(edge => edge.Contains(node));

    public void Connect(LevelGraphNode from, LevelGraphNode to)
    {
        if (_edges.Exists(edge => edge.IsDuplicate(from, to)))
            throw new ArgumentException("Trying to connect already connected nodes!");
        _edges.Add(new(from, to));
    }

    public void AddNode(LevelGraphNode node, LevelGraphNode connectFrom)
    {
        _nodes.Add(node);
        Connect(connectFrom, node);
    }

    /// <summary>Splits an edge with a new room.</summary>
    public void InsertNode(LevelGraphConnection edge, LevelGraphNode node)
    {
        _edges.Remove(edge);
        AddNode(node, edge.From);
        Connect(node, edge.To);
    }

    /// <summary>The rooms from one to another, both included; null when there is no way. Of equally short ways, earlier edges win.</summary>
    public List<LevelGraphNode>? GetShortestPathBetween(
        LevelGraphNode from, LevelGraphNode to, IReadOnlyCollection<LevelGraphNode>? notAllowed = null)
    {
        var cameFrom = new Dictionary<LevelGraphNode, LevelGraphNode?> { [from] = null };
        var queue = new Queue<LevelGraphNode>([from]);
        while (queue.TryDequeue(out LevelGraphNode? node))
        {
            if (node == to)
            {
                List<LevelGraphNode> path = [];
                for (LevelGraphNode? step = to; step is not null; step = cameFrom[step])
                    path.Insert(0, step);
                return path;
            }
            foreach (LevelGraphNode next in GetNodesConnectedWith(node))
            {
                if (notAllowed?.Contains(next) != true && cameFrom.TryAdd(next, node))
                    queue.Enqueue(next);
            }
        }
        return null;
    }

    /// <summary>Null when there is no way.</summary>
    public List<LevelGraphNode>? GetPathToStartFrom(LevelGraphNode from, IReadOnlyCollection<LevelGraphNode>? nonAllowedNodes = null) =>
        GetShortestPathBetween(from, StartNode, nonAllowedNodes);

    /// <summary>Whether one who steps from a room into its neighbour can reach the start without turning back.</summary>
    public bool IsPathTowardsStart(LevelGraphNode from, LevelGraphNode to) => GetPathToStartFrom(to, [from]) is not null;

    /// <summary>Whether the room lies on some, but not all, of the routes that meet in another room.</summary>
    public bool NodeIsOnAlternativePath(LevelGraphNode node) => _edges.GroupBy(edge => edge.To).Any(waysIn =>
    {
        int through = waysIn.Count(edge => GetPathToStartFrom(edge.From)?.Contains(node) == true);
        return through > 0 && through < waysIn.Count();
    });
}
