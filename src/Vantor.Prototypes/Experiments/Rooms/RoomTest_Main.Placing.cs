using Vantor.LevelGenerator;
using Vantor.Prototypes.Experiments.Physics;
using static Vantor.LevelGenerator.LevelGraphNode;

namespace Vantor.Prototypes.Experiments.Rooms;

// Rooms come branch by branch, the way to the exit first, and each begins where there is most space.
partial class RoomTest_Main
{
    /// <summary>How far from a room its neighbours are expected.</summary>
    const float Spacing = 9;

    const int DegreesPerProbe = 25;

    readonly Queue<(LevelGraphNode Node, LevelGraphNode? Predecessor)> _pending = [];

    /// <summary>False when no room is left to place.</summary>
    bool ProcessRoom()
    {
        if (_pending.Count == 0)
            EnqueueNextBranch();
        if (!_pending.TryDequeue(out var next))
            return false;
        CreateRoom(next.Node, RoomOf(next.Predecessor) ?? RoomOf(_graph.GetPreviousNode(next.Node)));
        CheckForIntersectionns();
        _physics.Step(times: 200);
        return true;

        PlaneBody? RoomOf(LevelGraphNode? node) => node is null ? null : _mapping.GetValueOrDefault(node);
    }

    void EnqueueNextBranch()
    {
        List<LevelGraphNode> unplaced = [.. _graph.AllNodes.Where(node => !IsPlaced(node))];
        LevelGraphNode? tip = unplaced.Find(node => node.Type is NodeType.End)
            ?? _graph.Edges.FirstOrDefault(edge => IsPlaced(edge.To) && !IsPlaced(edge.From))?.From
            ?? unplaced.Find(node => _graph.CountConnections(node) == 1)
            ?? unplaced.FirstOrDefault();
        if (tip is null)
            return;
        List<LevelGraphNode> path = _graph.GetPathToStartFrom(tip)!;
        for (int i = path.Count - 1; i >= 0; i--)
        {
            if (!IsPlaced(path[i]))
                _pending.Enqueue((path[i], path.ElementAtOrDefault(i + 1)));
        }
    }

    void CreateRoom(LevelGraphNode node, PlaneBody? spawnRoom)
    {
        if (IsPlaced(node))
            throw new InvalidOperationException("Creating a duplicate room! ");
        Vector3 origin = spawnRoom?.Position ?? Vector3.Zero;
        Log.Info($"Creating {node.Name} at {origin:0.00}");
        List<LevelGraphNode> neighbours = _graph.GetNodesConnectedWith(node).FindAll(IsPlaced);
        (Vector3 centre, float reach) = (origin, 1);
        if (neighbours.Count >= 2)
        {
            centre = neighbours.Select(neighbour => _mapping[neighbour].Position).Aggregate(Vector3.Add) / neighbours.Count;
            reach = Vector3.Distance(origin, centre);
        }

        PlaneBody room = Object.Create(RoomTemplate, at: centre + (reach * DirectionWithMostSpace(centre, spawnRoom)));
        (room.Object.Name, room.Object.Scale) = (node.Name, new(new Vector2(4 + (4 * Draw()), 4 + (4 * Draw())).Round(), 1));
        room.Object.Get<BoxView>()!.Colour = ColourOf(node.Type);
        _mapping.Add(node, room);
        _rooms.Add(room);
        neighbours.ForEach(neighbour => Connect(node, neighbour));
        room.Position += new Vector3(0.1f * RandomOffset(), 0);   // rooms on one exact line would never leave it
        room.IsFrozen = node.Type is NodeType.Start;
    }

    Vector3 DirectionWithMostSpace(Vector3 centre, PlaneBody? spawnRoom)
    {
        (int Degrees, Vector3 Direction, float Clearance) best = (0, Vector3.UnitY, float.MinValue);
        for (int degrees = 0; degrees < 360; degrees += DegreesPerProbe)
        {
            (float sine, float cosine) = MathF.SinCos(float.DegreesToRadians(degrees));
            Vector3 direction = new(-sine, cosine, 0), probe = centre + (Spacing * direction);
            Log.Info($"Checking direction: {degrees} -> {direction:0.00}");
            float clearance =
                _rooms.Where(room => room != spawnRoom).Select(room => Vector3.Distance(probe, room.Position)).Append(float.MaxValue).Min();
            if (clearance > best.Clearance)
                best = (degrees, direction, clearance);
        }
        Log.Info($"Degrees with most space: {best.Degrees}");
        return best.Direction;
    }

    void Connect(LevelGraphNode node, LevelGraphNode neighbour)
    {
        PlaneBody room = _mapping[node], other = _mapping[neighbour];
        if (JointsOf(other).Any(joint => joint.ConnectedBody == room))
        {
            Log.Info($"Already connected: {node} -> {neighbour}");
            return;
        }
        Log.Info($"Connecting {node} -> {neighbour}");
        float distance = _graph.CountConnections(node) + Spacing;
        room.Object.Add<DistanceJoint>(joint => (joint.ConnectedBody, joint.Distance) = (other, distance));
        Vector3 away = other.Position - room.Position;
        if (away.Length() > Spacing)
            other.Position = room.Position + (Vector3.Normalize(away) * Spacing);
    }
}
