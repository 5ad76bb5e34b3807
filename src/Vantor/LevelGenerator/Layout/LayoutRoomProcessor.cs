using CorvaneCore.Logging;
using static Vantor.LevelGenerator.LevelGraphNode;

namespace Vantor.LevelGenerator.Layout;

/// <summary>
/// Finds places for the rooms of a mission graph. Each room is born on top of its neighbour and tied to it by a rod;
/// a physics world pushes them apart, and at last they snap to the grid.
/// </summary>
public sealed partial class LayoutRoomProcessor
{
    const float StepSeconds = 0.05f;
    const int MostRepairs = 50;

    /// <summary>A new room draws its older neighbours this near, in cells.</summary>
    const float LongestWay = 9;

    static readonly ILogger Logger = LogManager.GetLogger<LevelLayoutGenerator3>();

    readonly LevelGraph _graph;
    readonly Random _random;
    readonly LevelLayoutSpec _spec;
    readonly SceneObject? _mainContainer;
    readonly DiscWorld _world = new();
    readonly OrderedDictionary<LevelGraphNode, LayoutRoom> _rooms = [];

    /// <summary>How many rooms have their neighbours. The rest of <see cref="Result"/> is the queue of a breadth-first walk.</summary>
    int _processed;

    /// <param name="rootObject">For watching: gets a box for each room, which follows it.</param>
    public LayoutRoomProcessor(LevelGraph graph, Random random, LevelLayoutSpec spec, SceneObject? rootObject = null)
    {
        _graph = graph;
        _random = random;
        _spec = spec;
        _mainContainer = rootObject;
        _customRoomMapping = CustomRoomDistribution.DistributeCustomRooms(graph, spec, random);
        CreateRoom(graph.StartNode, Vector2.Zero);
        ShowRooms();
    }

    public enum ProcessorStep { CreateRooms, ResolveCustomRoomExits, ResolveIntersections, RoundPositions, Ready }

    public ProcessorStep State { get; private set; }

    public bool Ready => State == ProcessorStep.Ready;

    /// <summary>The rooms so far, in the order of their creation.</summary>
    public OrderedDictionary<LevelGraphNode, LayoutRoom> Result => _rooms;

    /// <summary>Grows the neighbours of one room, or does one of the later steps whole.</summary>
    public void Next()
    {
        Action step = State switch
        {
            ProcessorStep.CreateRooms => CreateRooms,
            ProcessorStep.ResolveCustomRoomExits => ResolveCustomRoomExits,
            ProcessorStep.ResolveIntersections => ResolveIntersections,
            ProcessorStep.RoundPositions => RoundPositions,
            _ => throw new InvalidOperationException("The rooms have their places already."),
        };
        step();
        if (_processed == _rooms.Count)
            State++;
        ShowRooms();
    }

    /// <summary>The same, and one frame to show it in, which the token doesn't cut short.</summary>
    public async Task NextAsync(CancellationToken _)
    {
        Next();
        await Frame.Next(CancellationToken.None);
    }

    /// <summary>One step of the physics in each frame. Once cancelled, it does the rest at once.</summary>
    public async Task UpdatePhysicsAsync(int iterationCount, CancellationToken token)
    {
        for (int step = 0; step < iterationCount; step++)
        {
            UpdatePhysics(1);
            ShowRooms();
            if (!token.IsCancellationRequested)
                await Frame.Next(CancellationToken.None);
        }
    }

    void ShowRooms()
    {
        if (_mainContainer is null)
            return;
        foreach (LayoutRoom room in _rooms.Values)
            room.ShowUnder(_mainContainer, depth: Ready ? 1 : 0);
    }

    void CreateRooms()
    {
        ProcessRoom(_rooms.GetAt(_processed++).Key);
        UpdatePhysics(100);
        if (_processed < _rooms.Count)
            return;
        foreach (LayoutRoom room in _rooms.Values)
            room.Stop();
    }

    void ProcessRoom(LevelGraphNode node)
    {
        Vector2 position = _rooms[node].Position;
        foreach (LevelGraphNode next in _graph.GetNodesConnectedWith(node).Where(next => !_rooms.ContainsKey(next)))
        {
            LayoutRoom room = CreateRoom(next, position);
            UpdatePhysics(20);
            if (!LevelLayoutGenerator3.CheckForIntersections(_graph, _rooms, out _, out _))
                room.Position = room.Ties.Aggregate(Vector2.Zero, (sum, tie) => sum + tie.Other.Position) / room.Ties.Count;
        }
    }

    LayoutRoom CreateRoom(LevelGraphNode node, Vector2 position)
    {
        (RoomChoice? template, GridRotation orientation, GridPoint size) = ChooseShape(node);
        var room = new LayoutRoom(_world, size, position, isFixed: node == _graph.StartNode)
        {
            Name = node.Name,
            Template = template,
            Orientation = orientation,
        };
        _rooms.Add(node, room);
        room.Force = node.Type switch
        {
            NodeType.Start => Vector2.Zero,
            NodeType.End => -position.Unit() * 5 * (float)_random.NextDouble(),
            _ => new Vector2((float)_random.NextDouble() - 0.5f, (float)_random.NextDouble() - 0.5f).Unit(),
        };
        foreach (LevelGraphNode neighbour in _graph.GetNodesConnectedWith(node).Where(_rooms.ContainsKey))
            Tie(room, _rooms[neighbour]);
        return room;
    }

    void Tie(LayoutRoom room, LayoutRoom older)
    {
        int spacing = _random.Next(_spec.SpaceBetweenRoomsMin, _spec.SpaceBetweenRoomsMax + 1);
        if (room.Template?.Custom is not null || older.Template?.Custom is not null)
            spacing = Math.Max(spacing, 2);   // a corridor may have to go around to a fixed exit
        int ownHalf = Math.Max(room.Size.X, room.Size.Y) / 2;
        room.TieTo(older, (Math.Max(older.Size.X, older.Size.Y) * 0.5f) + ownHalf + spacing, spacing);

        Vector2 way = older.Position - room.Position;
        if (way.Length() > LongestWay)
            older.Position = room.Position + (Vector2.Normalize(way) * LongestWay);
    }

    void ResolveCustomRoomExits()
    {
        foreach ((LevelGraphNode node, LayoutRoom room) in _rooms)
        {
            if (room.Template?.Custom is { } custom)
                CustomRoomExits.Resolve(custom, node, _graph, _rooms);
        }
        UpdatePhysics(40);
    }

    void ResolveIntersections()
    {
        for (int pass = 0; pass < MostRepairs && (RepairCrossing() | RepairOverlaps()); pass++)
            UpdatePhysics(100);
    }

    /// <summary>Lets one of two crossing ways grow anew from where it starts.</summary>
    bool RepairCrossing()
    {
        if (LevelLayoutGenerator3.CheckForIntersections(_graph, _rooms, out LevelGraphConnection? first, out LevelGraphConnection? second))
            return false;
        LevelGraphConnection edge = _random.NextDouble() > 0.5 ? first : second;
        _rooms[edge.To].Position = _rooms[edge.From].Position;
        return true;
    }

    bool RepairOverlaps()
    {
        bool found = false;
        foreach ((LayoutRoom older, LayoutRoom room) in _rooms.Values.Pairs().Where(pair => pair.First.Overlaps(pair.Second)))
        {
            LayoutRoom.Tie tie = room.Ties[0];
            if (tie.Other == older)
                tie.Rod.Length += 0.1f;
            else
                room.Position = tie.Other.Position;
            found = true;
        }
        return found;
    }

    void RoundPositions()
    {
        UpdatePhysics(200);
        Vector2 origin = _rooms[_graph.StartNode].Position;
        foreach (LayoutRoom room in _rooms.Values)
        {
            room.Position -= origin;
            room.Position = room.Rect.Center;
        }
    }

    void UpdatePhysics(int steps)
    {
        for (int step = 0; step < steps; step++)
        {
            for (int i = 0; State < ProcessorStep.ResolveIntersections && i < _rooms.Count; i++)
                _rooms.GetAt(i).Value.AdaptRods();
            _world.Step(StepSeconds);
        }
    }
}
