/*
 * Grows the graph by inserting rooms into edges, hanging rooms from others and doubling a room
 * into a loop. `GrowMainRoute` calls the rules for fights, quest items and key gates in shuffled
 * order; `GrowSideWays` then tries branches and loops, with an empty room as the fallback. The
 * rules share `_graph`, `_random`, `_availableGates` and `_mandatorySubNodes`. The path helpers at
 * the end judge where a key, a loop or a support item may go, and count on the graph staying
 * connected.
 */
using CorvaneCore.SystemExtensions;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.LevelGenerator.Graph;

/// <summary>The rules that add rooms.</summary>
partial class LevelGraphGenerator2
{
    const int MostDoors = 4;

    /// <summary>How many rooms, both ends counted, should lie between a key and its gate, and between two keys.</summary>
    const int KeyDistance = 4;

    /// <summary>
    /// Refilled for each graph. `AddKeyGate` takes out the kind it uses, so there must be an entry
    /// left for each gate that is asked for.
    /// </summary>
    List<(string Gate, string Key)> _availableGates = [];

    IEnumerable<LevelGraphConnection> MainEdges => _graph.Edges.Where(edge => edge.From.MainPath && edge.To.MainPath);

    /// <summary>
    /// Mandatory items and keys hang in rooms marked as main path that stay `Empty`, so a later
    /// fight may move into one of them. The contents remain; only type and difficulty change.
    /// </summary>
    void AddFight()
    {
        List<LevelGraphNode> empty = [.. _graph.AllNodes.Where(node => node is { Type: NodeType.Empty, MainPath: true })];
        MakeFight(empty.Count > 0 ? Pick(empty) : Insert(Pick(MainEdges), NodeType.Enemy, mainPath: true));
    }

    void MakeFight(LevelGraphNode room)
    {
        room.Type = NodeType.Enemy;
        room.Difficulty = GetRandomNodeDifficulty(_random);
    }

    void AddItemRoom(string item) => HangItemFrom(Pick(_graph.AllNodes.Where(CanTakeDoor)), item, isMandatory: true);

    void AddKeyGate()
    {
        // Keeps gates from standing side by side while another main edge is left.
        LevelGraphConnection place = Pick(MainEdges.Where(edge => edge.From.Type != NodeType.KeyGate && edge.To.Type != NodeType.KeyGate), MainEdges);
        (string Gate, string Key) kind = _availableGates.RandomPick(_random);
        _availableGates.Remove(kind);
        bool isMandatory = _random.NextDouble() <= Tuning.GlobalProperties.MandatoryKeyOdds;

        // The gate has to stand before its key is placed, since the way back from it tells which
        // rooms lie on the near side.
        LevelGraphNode gate = Insert(place, NodeType.KeyGate, mainPath: true);
        gate.ItemName = kind.Gate;
        gate.GateRequiresKey = isMandatory;

        LevelGraphNode before = WayBack(gate)[1];
        // If another gate stands directly before this one, the key goes into a side arm of that
        // gate, two rooms deep and so between the two. `isMandatory` also decides whether the new
        // rooms count as main path.
        HangItemFrom(before.Type == NodeType.KeyGate ? HangRoomFrom(before, isMandatory) : PickKeyAnchor(gate), kind.Key, isMandatory);
    }

    /// <summary>A key should take a fight to reach, and lie neither beside its gate nor beside another key.</summary>
    LevelGraphNode PickKeyAnchor(LevelGraphNode gate)
    {
        List<LevelGraphNode> keyRooms = [.. _graph.AllNodes.Where(node => node.SubNodes.Exists(IsKey))];
        // Only rooms reached without passing the new gate qualify, or the key could end up behind
        // its own gate.
        List<LevelGraphNode> candidates = GetAccessibleNodesBefore(gate).FindAll(room => CanTakeDoor(room) && !keyRooms.Contains(room));
        return Pick(candidates.Where(IsWorthTheWalk), candidates);

        static bool IsKey(LevelGraphSubNode subNode) => GateIds.WithKeys.Any(kind => kind.Key == subNode.ItemData);

        // The distance is taken from the anchor, and the key's room hangs one further. Anchor, X,
        // Y, gate counts 4 and passes; anchor, X, gate counts 3 and fails.
        bool IsWorthTheWalk(LevelGraphNode room) =>
            HasResistanceBetween(room, _graph.StartNode) && keyRooms.Append(gate).All(other => PathBetween(room, other).Count >= KeyDistance);
    }

    /// <summary>Items lie in rooms of their own, and never next door to the start.</summary>
    void HangItemFrom(LevelGraphNode anchor, string item, bool isMandatory)
    {
        // The start gets an empty room in between, which puts the item two steps away.
        if (anchor == _graph.StartNode)
            anchor = HangRoomFrom(anchor, isMandatory);
        LevelGraphSubNode subNode = NewSubNode(SubNodeType.Item, item);
        HangRoomFrom(anchor, isMandatory).AddSubNode(subNode);
        if (isMandatory)
            _mandatorySubNodes.Add(subNode);
    }

    void InsertEmptyRoom()
    {
        // A room takes the path mark of the edge's far end, so one inserted at the mouth of a
        // branch belongs to the branch.
        LevelGraphConnection place = Pick(_graph.Edges.Where(edge => CanTakeDoor(edge.From)));
        Insert(place, NodeType.Empty, place.To.MainPath);
    }

    bool TryAddBranch()
    {
        // Needs two or three connections, so a branch forks off a passage and does not merely
        // lengthen a dead end.
        List<LevelGraphNode> candidates = [.. _graph.AllNodes.Where(node => CanTakeDoor(node) && _graph.CountConnections(node) >= 2)];
        if (candidates.Count > 0)
            HangRoomFrom(Pick(candidates), mainPath: false);
        return candidates.Count > 0;
    }

    /// <summary>Sets a copy beside a room, as a second way between its neighbours.</summary>
    bool TryAddLoop()
    {
        // In Start, A, B, the way back from B is B, A, Start: the copy of A hangs from Start and
        // is joined to B.
        List<List<LevelGraphNode>> candidates = [.. _graph.AllNodes.Select(WayBack).Where(CanBeDoubled)];
        if (candidates.Count == 0)
            return false;
        List<LevelGraphNode> path = Pick(candidates);
        LevelGraphNode copy = path[1].Copy($"(Copy){path[1].Name}:{_nodeIndex++}", NameSubNode);
        _graph.AddNode(copy, path[2]);
        _graph.Connect(copy, path[0]);
        return true;

        // A room with an item is not doubled, or the quest item or key would lie in the level
        // twice.
        bool CanBeDoubled(List<LevelGraphNode> way) =>
            way is [{ Type: not NodeType.KeyGate } after, var room, var before, ..]
            && CanTakeDoor(after) && CanTakeDoor(before) && !room.Holds(SubNodeType.Item) && after.MainPath == room.MainPath;
    }

    /// <summary>
    /// Nothing hangs from the exit, so it keeps its single way in.
    /// </summary>
    bool CanTakeDoor(LevelGraphNode node) => node.Type != NodeType.End && _graph.CountConnections(node) < MostDoors;

    bool IsDeadEnd(LevelGraphNode node) => _graph.CountConnections(node) == 1;

    List<LevelGraphNode> PathBetween(LevelGraphNode a, LevelGraphNode b) => _graph.GetShortestPathBetween(a, b)!;   // rules never split the graph

    /// <summary>
    /// Both ends count: a room that is itself a fight has resistance on its way to anywhere.
    /// </summary>
    bool HasResistanceBetween(LevelGraphNode a, LevelGraphNode b) =>
        PathBetween(a, b).Exists(node => node.Type is NodeType.Enemy or NodeType.KeyGate);

    /// <summary>The rooms on the way to a node, and all that can be reached from them without passing it or a gate.</summary>
    List<LevelGraphNode> GetAccessibleNodesBefore(LevelGraphNode node)
    {
        List<LevelGraphNode> found = [];
        // The whole way is queued at the outset, so rooms before an earlier gate are found
        // although the search does not walk through gates. For Start, A, G1, B, G2, asking for G2
        // yields B, A, Start and their side rooms, but not G1.
        var pending = new Queue<LevelGraphNode>(WayBack(node).Skip(1));
        while (pending.TryDequeue(out LevelGraphNode? room))
        {
            if (room == node || room.Type == NodeType.KeyGate || found.Contains(room))
                continue;
            found.Add(room);
            _graph.GetNodesConnectedWith(room).ForEach(pending.Enqueue);
        }
        return found;
    }
}
