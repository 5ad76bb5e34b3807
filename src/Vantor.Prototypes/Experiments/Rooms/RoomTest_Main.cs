using Vantor.LevelGenerator;
using Vantor.LevelGenerator.Graph;
using Vantor.Prototypes.Experiments.Physics;

namespace Vantor.Prototypes.Experiments.Rooms;

/// <summary>Lays out a mission graph by hand: each key does one thing to rooms that are circles, held together by rods.</summary>
public sealed partial class RoomTest_Main : Component
{
    const int ShakePasses = 10;
    const float ShakeStrength = 5, Kick = 8;

    static readonly LevelGraphSpec Spec = new()
    {
        FightCountMin = 4,
        FightCountMax = 4,
        KeyGatesMin = 1,
        KeyGatesMax = 1,
        GraphRewriteCountMainPath = 2,
        GraphRewriteCountAdditional = 2,
    };

    readonly OrderedDictionary<LevelGraphNode, PlaneBody> _mapping = [];
    readonly List<PlaneBody> _rooms = [];
    Queue<PlaneBody>? _reductionPending;
    LevelGraph _graph = null!;   // from the start, like the next
    Random _random = null!;

    public int GraphSeed { get; set; }

    public int LayoutSeed { get; set; }

    /// <summary>Segments that are parallel, or that only meet at an end, don't.</summary>
    public static bool DoLineSegmentsIntersect(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2)
    {
        float d = Cross(a2 - a1, b2 - b1);
        return d != 0 && Cross(b1 - a1, b2 - b1) / d is > 0 and < 1 && Cross(b1 - a1, a2 - a1) / d is > 0 and < 1;

        static float Cross(Vector2 one, Vector2 other) => (one.X * other.Y) - (one.Y * other.X);
    }

    /// <summary>Throws every room some way in any direction and lets them settle, again and again.</summary>
    public void Shake(int passes, float strength)
    {
        for (int pass = 0; pass < passes; pass++)
        {
            _rooms.ForEach(room => room.Position += new Vector3(RandomDirection() * strength, 0));
            _physics.Step(times: 100);
        }
    }

    protected override void OnStart()
    {
        _random = new(LayoutSeed);
        _graph = new LevelGraphGenerator2().GenerateGraph(Spec, GraphSeed, items: []);
        CreateRoom(_graph.StartNode, spawnRoom: null);
    }

    protected override void OnUpdate()
    {
        Keyboard keys = Game.Keyboard;
        if (keys.WasPressed(Key.Space) && !ProcessRoom())
            Reduce();
        if (keys.WasPressed(Key.Down))
            Randomise();
        if (keys.WasPressed(Key.Up))
            Round();
        if (keys.WasPressed(Key.Right))
            Shake(ShakePasses, ShakeStrength);
        if (keys.WasPressed(Key.Left))
            CheckForIntersectionns();
        if (keys.WasPressed(Key.Tab))
            KickAndSpring();
        if (keys.WasPressed(Key.R))
            FitCircles();
    }

    static IEnumerable<DistanceJoint> JointsOf(PlaneBody room) => room.Object.Components.OfType<DistanceJoint>();

    /// <summary>Shortens the rods of the next room, until its circle is one unit from those of its neighbours.</summary>
    void Reduce()
    {
        _reductionPending ??= new(_mapping.Values);
        if (!_reductionPending.TryDequeue(out PlaneBody? room))
            return;
        foreach (DistanceJoint joint in JointsOf(room))
            joint.Distance = room.ScaledRadius!.Value + joint.ConnectedBody.ScaledRadius!.Value + 1;
        _physics.Step(times: 50, seconds: 0.2f);
    }

    void Randomise()
    {
        _physics.StepsByItself = true;
        for (int i = 0; i < 100; i++)
        {
            PlaneBody room = _rooms[_random.Next(_rooms.Count)];
            float factor = 0.95f + (0.1f * Draw());
            room.Radius *= factor;
            foreach (DistanceJoint joint in JointsOf(room))
                joint.Distance *= factor;
        }
    }

    void Round()
    {
        _physics.StepsByItself = false;
        _physics.Step(times: 200);
        _rooms.ForEach(room => room.Position = new(room.Position.AsVector2().Round(), 0));
    }

    void CheckForIntersectionns()
    {
        (Vector2 From, Vector2 To)[] segments =
            [.. _graph.Edges.Where(edge => IsPlaced(edge.From) && IsPlaced(edge.To)).Select(edge => (PlaceOf(edge.From), PlaceOf(edge.To)))];
        for (int i = 0; i < segments.Length; i++)
        {
            for (int j = i + 1; j < segments.Length; j++)
            {
                if (DoLineSegmentsIntersect(segments[i].From, segments[i].To, segments[j].From, segments[j].To))
                    Log.Error("INTERSECTION!");
            }
        }
    }

    /// <summary>Kicks every room but the first, then draws the last one halfway towards it, if it is there yet.</summary>
    void KickAndSpring()
    {
        PlaneBody start = _mapping[_graph.StartNode];
        start.IsFrozen = true;
        foreach (LevelGraphNode node in _graph.AllNodes.Where(node => node != _graph.StartNode && IsPlaced(node)))
            _mapping[node].ApplyImpulse(RandomDirection() * Kick);
        _physics.Step(times: 200);
        if (!_mapping.TryGetValue(_graph.EndNode, out PlaneBody? end))
            return;
        float distance = (0.5f * Draw()) + (0.5f * Vector3.Distance(start.Position, end.Position));
        start.Object.Add<SpringJoint>(spring => (spring.ConnectedBody, spring.Distance, spring.Frequency) = (end, distance, 1));
    }

    /// <summary>Each circle then goes through the corners of its room.</summary>
    void FitCircles() => _rooms.ForEach(room => room.Radius = room.Size.Length() * 0.5f / MathF.Max(room.Size.X, room.Size.Y));

    bool IsPlaced(LevelGraphNode node) => _mapping.ContainsKey(node);

    Vector2 PlaceOf(LevelGraphNode node) => _mapping[node].Position.AsVector2();

    float Draw() => (float)_random.NextDouble();

    /// <summary>Up to a half each way on both axes.</summary>
    Vector2 RandomOffset() => new(Draw() - 0.5f, Draw() - 0.5f);

    Vector2 RandomDirection() => RandomOffset() is var offset && offset.Length() >= 0.00001f ? Vector2.Normalize(offset) : Vector2.Zero;
}
