using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;
using PhysicsBody = nkast.Aether.Physics2D.Dynamics.Body;
using PhysicsWorld = nkast.Aether.Physics2D.Dynamics.World;

namespace Vantor.LevelGenerator.Layout;

/// <summary>A room that is still looking for its place: a disc that pushes others away, on rods to its neighbours. Lengths are in cells.</summary>
public sealed class LayoutRoom
{
    readonly PhysicsBody _body;

    internal LayoutRoom(PhysicsWorld world, GridPoint size, Vector2 position, bool isFixed)
    {
        Size = size;
        _body = world.CreateBody(new(position.X, position.Y), 0, isFixed ? BodyType.Static : BodyType.Dynamic);
        _body.CreateCircle(size.ToVector().Length() / 2, density: 1).Friction = 0;
        _body.FixedRotation = true;
        _body.Mass = 1;                   // after the shape, which would make large rooms too heavy for the pushes
        _body.SleepingAllowed = false;    // a sleeping body ignores a rod that has grown
    }

    /// <summary>Null for a freeform room.</summary>
    public RoomChoice? Template { get; init; }

    public GridRotation Orientation { get; set; }

    /// <summary>As it lies, turned.</summary>
    public GridPoint Size { get; set; }

    /// <summary>For a custom room: which of its exits leads to each neighbour.</summary>
    public Dictionary<LevelGraphNode, int> PresetExitsForConnections { get; } = [];

    /// <summary>Of its middle.</summary>
    public Vector2 Position
    {
        get => new(_body.Position.X, _body.Position.Y);
        set => _body.Position = new(value.X, value.Y);
    }

    /// <summary>The nearest rectangle of whole cells.</summary>
    public GridRect Rect => GridRect.At(GridPoint.Containing(Vector2.Round(Bounds.Min)), Size);

    /// <summary>The rods to neighbours that were placed earlier.</summary>
    internal List<Rod> Rods { get; } = [];

    /// <summary>Pushes it in every step.</summary>
    internal Vector2 Force { get; set; }

    Vector2 HalfSize => Size.ToVector() / 2;

    Area Bounds => new(Position - HalfSize, Position + HalfSize);

    public bool Overlaps(LayoutRoom other) => Bounds.Overlaps(other.Bounds);

    internal void TieTo(LayoutRoom older, float length, int spacing)
    {
        var joint = new DistanceJoint(_body, older._body, default, default) { CollideConnected = true, Frequency = 0, Length = length };
        _body.World.Add(joint);
        Rods.Add(new(older, joint, spacing));
    }

    internal void Push() => _body.ApplyForce(new(Force.X, Force.Y));

    internal void Stop()
    {
        Force = Vector2.Zero;
        _body.LinearVelocity = default;
    }

    /// <summary>Lets each rod that has its length grow or shrink a little, towards the wanted gap between the walls.</summary>
    internal void AdaptRods()
    {
        foreach ((LayoutRoom other, DistanceJoint joint, int spacing) in Rods)
        {
            if (MathF.Abs(Vector2.Distance(Position, other.Position) - joint.Length) > 0.5f)
                continue;
            float gap = Overlaps(other) ? -1 : Vector2.Distance(WallTowards(other.Position), other.WallTowards(Position));
            joint.Length += (spacing - gap) * 0.1f;
        }
    }

    /// <summary>Where the line from the room's middle to a point outside leaves it.</summary>
    Vector2 WallTowards(Vector2 point)
    {
        Vector2 way = point - Position, shares = HalfSize / Vector2.Abs(way);
        return Position + (way * MathF.Min(shares.X, shares.Y));
    }

    internal readonly record struct Rod(LayoutRoom Other, DistanceJoint Joint, int Spacing);
}
