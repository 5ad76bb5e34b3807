/*
 * Fills the room graph with a pet, collectibles, optional fights, locked rooms and teleporters.
 * The steps run in the order set by `GenerateGraph` and share `_graph`, `_random` and the name
 * counters with the rules that add rooms, so one draw more or less shifts what follows it for a
 * given seed. Rooms are mostly found through `RoomsFor`, narrowed by a preference and drawn with
 * `Pick`, which throws when no room is left. Order matters: guards wrap prizes that already lie in
 * rooms, and locks depend on what the rooms hold by then.
 */
using CorvaneCore.SystemExtensions;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.LevelGenerator.Graph;

/// <summary>The rules that put things into rooms.</summary>
partial class LevelGraphGenerator2
{
    /// <summary>
    /// Takes the first fitting empty room in the graph's own order, without a draw. Only when there
    /// is none is a main edge drawn and a room inserted there.
    /// </summary>
    void AddPet(string name, int level)
    {
        LevelGraphNode room = RoomsFor(SubNodeType.Pet).FirstOrDefault(node => node.Type == NodeType.Empty)
            ?? Insert(Pick(MainEdges), NodeType.Empty, mainPath: true);
        room.AddSubNode(new() { Type = SubNodeType.Pet, Name = NameSubNode(SubNodeType.Pet), PetName = name, PetLevel = level });
    }

    void AddCollectibles(LevelGraphSpec spec)
    {
        // `Times` draws its count while the list is built, so the counts are drawn in this order,
        // before the shuffle. Both bounds are included: 1 and 3 give 1, 2 or 3.
        List<Action> rules =
        [
            .. Times(spec.TreasureCountMin, spec.TreasureCountMax, () => Add(SubNodeType.Treasure, GetPreferredNodesForCollectibles)),
            .. Times(spec.SupportItemMin, spec.SupportItemMax, () => Add(SubNodeType.SupportItem, GetPreferredNodesForSupportItems)),
            .. Times(spec.FountainCountMin, spec.FountainCountMax, () => AddExclusive(SubNodeType.Fountain, GetPreferredNodesForCollectibles)),
            .. Times(spec.AltarCountMin, spec.AltarCountMax, () => AddExclusive(SubNodeType.Altar, GetPreferredNodesForSupportItems)),
        ];
        // The rules that run first get the dead ends that are still without a find, so a fixed
        // order would favour treasures. Rooms are looked up only when a rule runs, and so reflect
        // what earlier rules placed.
        rules.Shuffle(_random);
        rules.ForEach(rule => rule());

        void Add(SubNodeType type, Func<SubNodeType, List<LevelGraphNode>> rooms) => Pick(rooms(type)).AddSubNode(NewSubNode(type));

        // The filter can empty the preferred list, as when its one dead end already has an altar;
        // then any other allowed room will do. These rules thus give a room at most one fountain
        // or altar.
        void AddExclusive(SubNodeType type, Func<SubNodeType, List<LevelGraphNode>> rooms) =>
            Pick(rooms(type).Where(HasNothingExclusive), RoomsFor(type).Where(HasNothingExclusive)).AddSubNode(NewSubNode(type));

        static bool HasNothingExclusive(LevelGraphNode node) =>
            !node.SubNodes.Exists(subNode => subNode.Type is SubNodeType.Fountain or SubNodeType.Altar or SubNodeType.Teleporter);
    }

    IEnumerable<LevelGraphNode> RoomsFor(SubNodeType type) => _graph.AllNodes.Where(node => node.CanAddSubNode(type));

    /// <summary>Every dead end should reward the walk.</summary>
    List<LevelGraphNode> GetPreferredNodesForCollectibles(SubNodeType type) =>
        Prefer(RoomsFor(type).Where(node => IsDeadEnd(node) && !node.SubNodes.Exists(IsFind)), RoomsFor(type));

    /// <summary>
    /// Quest items and keys do not count, so a dead end that holds only a key is still preferred
    /// for a treasure.
    /// </summary>
    static bool IsFind(LevelGraphSubNode subNode) => subNode.Type is SubNodeType.Treasure or SubNodeType.SupportItem;

    /// <summary>Help should come while there is still a fight to use it in.</summary>
    List<LevelGraphNode> GetPreferredNodesForSupportItems(SubNodeType type)
    {
        List<LevelGraphNode> rooms = GetPreferredNodesForCollectibles(type);
        // On the way Start, A, B, End, `last` is B: in time are Start, A and what is reached from
        // them without passing B or a gate. When Start and End are neighbours the pattern fails,
        // and a fight or gate on the way to the end decides instead.
        Func<LevelGraphNode, bool> isInTime = _graph.GetPathToStartFrom(_graph.EndNode) is [_, var last, _, ..]
            ? GetAccessibleNodesBefore(last).Contains
            : room => HasResistanceBetween(room, _graph.EndNode);
        return Prefer(rooms.Where(isInTime), rooms);
    }

    void AddOptionalFights(int count)
    {
        int guards = (int)MathF.Round(Tuning.GlobalProperties.OptionalFightsGuardingTreasures * count);
        // Guards that found no place are made up for by ordinary fights, so the total stays
        // `count`. With a share of 0.5 and 5 fights, 2.5 rounds to the even 2; if only one guard
        // is placed, 4 fights follow.
        for (int left = count - AddGuards(guards); left > 0; left--)
            AddOptionalFight();
    }

    /// <summary>Puts fights before treasures and items, and tells for how many there was a place.</summary>
    int AddGuards(int wanted)
    {
        List<(LevelGraphNode Room, LevelGraphSubNode Prize)> candidates =
        [
            .. from room in RoomsFor(SubNodeType.OptionalEnemy)
               from prize in room.SubNodes
               where prize.Type is SubNodeType.Item or SubNodeType.Treasure or SubNodeType.SupportItem
               select (room, prize),
        ];
        candidates.Shuffle(_random);

        int placed = 0;
        foreach ((LevelGraphNode room, LevelGraphSubNode prize) in candidates.TakeWhile(_ => placed < wanted))
        {
            // The pairs were listed before anything changed, so a room with two prizes comes up
            // twice; the first test skips it once it has its guard.
            if (room.Holds(SubNodeType.OptionalEnemy) || HasSecondWayBack(room))
                continue;
            // The fight takes the prize's slot and carries it as `ChildNode`, so a search of the
            // room's own `SubNodes` no longer finds the prize. `PickKeyAnchor` looks for keys that
            // way and has to run earlier.
            room.SubNodes[room.SubNodes.IndexOf(prize)] = NewFight(prize);
            placed++;
        }
        return placed;

        bool HasSecondWayBack(LevelGraphNode room) => _graph.GetNodesConnectedWith(room).Count(next => _graph.IsPathTowardsStart(room, next)) >= 2;
    }

    void AddOptionalFight()
    {
        List<LevelGraphConnection> sideWays = [.. _graph.Edges.Where(edge => !edge.To.MainPath)];
        // The number is drawn even when there are no side ways; swapping the two tests would shift
        // the later draws of such a seed.
        if (_random.NextDouble() < 0.5 && sideWays.Count > 0)
        {
            List<LevelGraphNode> sideRooms =
                [.. RoomsFor(SubNodeType.OptionalEnemy).Where(node => node is { Type: NodeType.Empty, MainPath: false, SubNodes.Count: > 0 })];
            MakeFight(sideRooms.Count > 0 ? Pick(sideRooms) : Insert(Pick(sideWays), NodeType.Enemy, mainPath: false));
        }
        else
        {
            Pick(RoomsFor(SubNodeType.OptionalEnemy)).AddSubNode(NewFight(prize: null));
        }
    }

    /// <summary>
    /// A fight inherits the duty of its prize: guarding a quest item or a needed key makes it
    /// mandatory too.
    /// </summary>
    LevelGraphSubNode NewFight(LevelGraphSubNode? prize) => new()
    {
        Type = SubNodeType.OptionalEnemy,
        Name = NameSubNode(SubNodeType.OptionalEnemy),
        ChildNode = prize,
        Mandatory = prize is not null && _mandatorySubNodes.Contains(prize),
        Difficulty = GetRandomNodeDifficulty(_random),
    };

    void LockTreasureRooms(int most)
    {
        // A guarded prize shows up here as an optional fight, so its room is not locked; nor is
        // one with a pet or a key.
        List<LevelGraphNode> candidates = [.. _graph.AllNodes.Where(node => node.Type == NodeType.Empty && IsDeadEnd(node) && HoldsOnlyRiches(node))];
        foreach (LevelGraphNode room in candidates.RandomPick(Math.Min(most, candidates.Count), _random))
        {
            room.Type = NodeType.KeyGate;
            room.ItemName = GateIds.TreasureRoom;
        }

        static bool HoldsOnlyRiches(LevelGraphNode node) =>
            node.SubNodes.Count >= 2 && node.SubNodes.TrueForAll(subNode => IsFind(subNode) || subNode.Type == SubNodeType.Altar);
    }

    /// <summary>
    /// Runs after `AddCollectibles`, because `HasNothingExclusive` counts teleporters and would
    /// otherwise bar fountains and altars from the passages. The loop ends with a teleporter in
    /// each passage; the random order only decides the numbers in their names.
    /// </summary>
    void AddWaypoints()
    {
        _graph.StartNode.AddSubNode(NewSubNode(SubNodeType.Teleporter));
        List<LevelGraphNode> passages = [.. _graph.AllNodes.Where(node => !IsDeadEnd(node) && node != _graph.StartNode)];
        while (passages.Count > 0)
        {
            LevelGraphNode room = passages.RandomPick(_random);
            passages.Remove(room);
            room.AddSubNode(NewSubNode(SubNodeType.Teleporter));
        }
    }
}
