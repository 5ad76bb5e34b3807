/*
 * Proves that a level can be played through. VisitEverything picks the nearest encounter that
 * CanVisit allows, WalkTo lets the game run until the walker is close enough, and Use takes items
 * or opens a gate. _bag and _closed carry the progress from one visit to the next. At the start
 * and after each opened gate, AssertThatGatesHold compares the walkable ground with the graph. The
 * level must have been entered before, as its Ground is needed here.
 */
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;
using Vantor.LevelGenerator;
using Vantor.LevelGenerator.Layout;

namespace Vantor.Tests.LevelGenerator;

/// <summary>Walks through a level from one encounter to the nearest next one, and opens a gate only with its key in hand.</summary>
sealed class Explorer
{
    /// <summary>
    /// The acceleration is 100 times the speed, so the walker is at full pace after 40 / 4000 =
    /// 0.01 seconds.
    /// </summary>
    const float Stride = 40;

    readonly HeadlessGame _game;
    readonly GeneratedLevel _level;
    readonly Ground _ground;
    readonly Walker _walker;
    readonly HashSet<string> _bag = [];
    readonly HashSet<LevelGraphNode> _closed;

    public Explorer(HeadlessGame game, GeneratedLevel level, Ground ground)
    {
        (_game, _level, _ground) = (game, level, ground);
        _walker = ground.Object.Child("Explorer").Add<Walker>();
        (_walker.Agent.Speed, _walker.Agent.Acceleration) = (Stride, 100 * Stride);
        _closed = [.. level.Graph.AllNodes.Where(node => node.Type == LevelGraphNode.NodeType.KeyGate)];
    }

    public void VisitEverything()
    {
        // A list of its own, so visited encounters can be struck off without touching the level.
        List<EncounterContainer> left = [.. _level.Root.Object.FindAll<EncounterContainer>()];
        AssertThatGatesHold();
        while (left.Count > 0)
        {
            // Sorted anew in each round, because the walker has moved and the bag may hold a new
            // key. The costly CanVisit runs from the nearest outwards and stops at the first
            // success.
            EncounterContainer? next = left.OrderBy(encounter => Vector3.Distance(encounter.Position, _walker.Position)).FirstOrDefault(CanVisit);
            // Another round would find the same, since neither the position nor the bag changes
            // without a visit.
            if (next is null)
                Assert.Fail($"Out of reach: {string.Join(", ", left.Select(encounter => $"{encounter.Object.Name} at {encounter.Position}"))}");
            WalkTo(next);
            Use(next);
            left.Remove(next);
        }
    }

    bool CanVisit(EncounterContainer encounter)
    {
        LevelGraphNode? gate = GateOf(encounter);
        // For an encounter that is no gate the name is null and matches no gate with a key, so the
        // search for a path decides alone.
        if (GateIds.WithKeys.Any(kind => kind.Gate == gate?.ItemName && !_bag.Contains(kind.Key)))
            return false;
        // The walker must be able to stand in range and in the encounter's own room, or he would
        // use it through a wall. A gate is exempt, because he comes to it from the room before.
        return _ground.Mesh.FindNearest(encounter.Position, within: encounter.AggroRange, reachableFrom: _walker.Position) is { } stand
            && encounter.IsInAggroRange(stand) && (gate is not null || RoomAt(stand) == RoomAt(encounter.Position));
    }

    void WalkTo(EncounterContainer encounter)
    {
        _walker.Agent.SetDestination(encounter.Position);
        _game.RunUntil(() => encounter.IsInAggroRange(_walker.Position));
    }

    void Use(EncounterContainer encounter)
    {
        // Items are taken before the check for a gate, so the early return below loses no key.
        _bag.UnionWith(encounter.Encounters.OfType<ItemEncounter>().Select(item => item.Id));
        if (GateOf(encounter) is not { } gate)
            return;
        // Model and _closed must change together: the check that follows compares the ground with
        // the graph, and both have to know of the open gate.
        encounter.Object.Find<Model>()!.Open(encounter.Token).Drop();
        _closed.Remove(gate);
        AssertThatGatesHold();
    }

    /// <summary>The ground leads into just those rooms that the graph reaches. A gate stands in the way into its room.</summary>
    void AssertThatGatesHold()
    {
        // A copy of the graph without the ways into closed gates. In start, gate, end the closed
        // gate cuts off the end as well, although the way between those two stays.
        var open = new LevelGraph(_level.Graph.AllNodes, _level.Graph.StartNode, _level.Graph.EndNode);
        foreach (LevelGraphConnection way in _level.Graph.Edges.Where(way => !_closed.Contains(way.To)))
            open.Connect(way.From, way.To);
        foreach (DungeonRoom room in _level.Root.Rooms.Where(room => !room.IsCorridor))
        {
            bool isOpen = open.GetShortestPathBetween(open.StartNode, room.Node!) is not null;
            Vector3 middle = _level.Root.ToWorld(room.RoomDimensions.Center);
            // Measured from the world's origin, where the level begins, and not from the walker. A
            // spot within 4 of the middle is enough, so the middle itself may be blocked.
            bool isReached = _ground.Mesh.FindNearest(middle, within: 4, reachableFrom: Vector3.Zero) is not null;
            Assert.True(isOpen == isReached, $"{room} is {(isOpen ? "cut off" : "reached around a gate")}.");
        }
    }

    /// <summary>A gate has its back to its own room.</summary>
    LevelGraphNode? GateOf(EncounterContainer encounter) =>
        encounter.Holds<GateEncounter>() ? RoomAt(encounter.Position - encounter.Object.Forward).Node : null;

    /// <summary>
    /// Goes by the tile that holds the position. Single throws if no room or more than one has that
    /// tile, so overlapping rooms show up here.
    /// </summary>
    DungeonRoom RoomAt(Vector3 position) =>
        _level.Root.Rooms.Single(room => room.RoomDimensions.Contains(GridPoint.Containing(_level.Root.ToGrid(position))));
}
