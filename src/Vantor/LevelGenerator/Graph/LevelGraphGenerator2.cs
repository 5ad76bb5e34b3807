using CorvaneCore.SystemExtensions;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.LevelGenerator.Graph;

/// <summary>
/// Grows a mission graph from a start and an exit by small rewrite rules: first the route with its fights and gates,
/// then side ways, then what the rooms hold. The order of all draws is part of what a seed means.
/// </summary>
public sealed partial class LevelGraphGenerator2
{
    const string NoPlace = "A rule of the mission graph has found no place.";

    static readonly float[] DifficultyOdds = [0.5f, 0.4f, 0.3f];

    /// <summary>Quest items, and keys without which a gate stays shut.</summary>
    readonly HashSet<LevelGraphSubNode> _mandatorySubNodes = [];

    Random _random = null!;   // these two begin with each graph
    LevelGraph _graph = null!;
    int _nodeIndex, _subNodeIndex;

    /// <summary>
    /// Throws when a rule finds no place; another seed may do better.
    /// One generator never gives a name twice: its next graph goes on with the numbers of the last one.
    /// </summary>
    /// <param name="items">The id of each quest item that must lie in the level.</param>
    /// <param name="pet">The pet that waits in a cage; there is none without a name.</param>
    public LevelGraph GenerateGraph(LevelGraphSpec spec, int randomSeed, IReadOnlyList<string> items, (string? Name, int Level) pet = default)
    {
        _random = new(randomSeed);
        _graph = new(NewNode(NodeType.Start, mainPath: true), NewNode(NodeType.End, mainPath: true));
        _availableGates = [.. GateIds.WithKeys];
        _mandatorySubNodes.Clear();

        GrowMainRoute(spec, items);
        GrowSideWays(spec);
        if (!string.IsNullOrEmpty(pet.Name))
            AddPet(pet.Name, pet.Level);
        AddCollectibles(spec);
        AddOptionalFights(Count(spec.OptionalFightsMin, spec.OptionalFightsMax));
        LockTreasureRooms(spec.LockedTreasureRoomMax);
        AddWaypoints();
        return _graph;
    }

    /// <summary>The edges of a bare graph, to try layouts on: each as the places of its two rooms among all, the smaller first.</summary>
    /// <param name="length">How many fights lie between start and exit.</param>
    /// <param name="complexity">How many branches and second routes are added.</param>
    public static List<(int, int)> GenerateTestConnections(int length, int complexity, int randomSeed)
    {
        var spec = new LevelGraphSpec { FightCountMin = length, FightCountMax = length, GraphRewriteCountMainPath = complexity };
        LevelGraph graph = new LevelGraphGenerator2().GenerateGraph(spec, randomSeed, items: []);
        var numbers = graph.AllNodes.Index().ToDictionary(node => node.Item, node => node.Index);
        return [.. graph.Edges.Select(edge => (Math.Min(numbers[edge.From], numbers[edge.To]), Math.Max(numbers[edge.From], numbers[edge.To])))];
    }

    public static NodeDifficulty GetRandomNodeDifficulty(Random random) => (NodeDifficulty)DifficultyOdds.PickWeightedRandomIndex(random);

    static LevelGeneratorTweakable Tuning => LevelGeneratorTweakable.Instance;

    void GrowMainRoute(LevelGraphSpec spec, IReadOnlyList<string> items)
    {
        var pendingItems = new Queue<string>(items);
        List<Action> rules =
        [
            .. Times(spec.FightCountMin, spec.FightCountMax, AddFight),
            .. Enumerable.Repeat(() => AddItemRoom(pendingItems.Dequeue()), items.Count),
            .. Times(spec.KeyGatesMin, spec.KeyGatesMax, AddKeyGate),
        ];
        while (rules.Count > 0)
        {
            rules.Shuffle(_random);
            rules[0]();
            rules.RemoveAt(0);
        }
    }

    void GrowSideWays(LevelGraphSpec spec)
    {
        Rewrite(spec.GraphRewriteCountMainPath, [(0.4f, TryAddBranch), (0.2f, TryAddLoop)]);
        Rewrite(spec.GraphRewriteCountAdditional, [(0.5f, TryAddBranch)]);
    }

    void Rewrite(int times, (float Weight, Func<bool> TryApply)[] rules)
    {
        for (int i = 0; i < times; i++)
        {
            if (!rules[rules.Select(rule => rule.Weight).PickWeightedRandomIndex(_random)].TryApply())
                InsertEmptyRoom();
        }
    }

    int Count(int min, int max) => _random.Next(min, max + 1);

    IEnumerable<Action> Times(int min, int max, Action rule) => Enumerable.Repeat(rule, Count(min, max));

    T Pick<T>(IEnumerable<T> candidates) =>
        candidates.ToList() is { Count: > 0 } some ? some.RandomPick(_random) : throw new UnluckySeedException(NoPlace);

    /// <summary>Picks from the second choice only when there is no first.</summary>
    T Pick<T>(IEnumerable<T> preferred, IEnumerable<T> others) => Pick(Prefer(preferred, others));

    static List<T> Prefer<T>(IEnumerable<T> preferred, IEnumerable<T> others) => preferred.ToList() is { Count: > 0 } some ? some : [.. others];

    /// <summary>No rule leaves a room without one.</summary>
    List<LevelGraphNode> WayBack(LevelGraphNode room) => _graph.GetPathToStartFrom(room)!;

    LevelGraphNode NewNode(NodeType type, bool mainPath) => new() { Name = $"{type}:{_nodeIndex++}", Type = type, MainPath = mainPath };

    LevelGraphSubNode NewSubNode(SubNodeType type, string? item = null) => new() { Type = type, Name = NameSubNode(type), ItemData = item };

    string NameSubNode(SubNodeType type) => $"Sub({_subNodeIndex++}):{type}";

    LevelGraphNode Insert(LevelGraphConnection edge, NodeType type, bool mainPath)
    {
        LevelGraphNode node = NewNode(type, mainPath);
        _graph.InsertNode(edge, node);
        return node;
    }

    LevelGraphNode HangRoomFrom(LevelGraphNode anchor, bool mainPath)
    {
        LevelGraphNode node = NewNode(NodeType.Empty, mainPath);
        _graph.AddNode(node, anchor);
        return node;
    }
}
