using nkast.Aether.Physics2D.Dynamics;
using Point = nkast.Aether.Physics2D.Common.Vector2;
using Solid = nkast.Aether.Physics2D.Dynamics.Body;

namespace Vantor.Prototypes.Experiments.Physics;

/// <summary>Lets a <see cref="PlaneWorld"/> move its object, as a box of the object's scale or as a circle. It never turns.</summary>
public sealed class PlaneBody : Component
{
    /// <summary>The solver refuses a box without an area.</summary>
    const float ShortestSide = 0.01f;

    const float Density = 1;

    PlaneWorld _world = null!;
    (Vector2 Size, float? Radius)? _shape;

    /// <summary>Makes it a circle. The radius grows with the larger of the object's x and y scale.</summary>
    public float? Radius { get; set; }

    /// <summary>Without one it weighs as much as its area.</summary>
    public float? Mass { get; set; }

    /// <summary>The share of its speed that it loses in a second, roughly.</summary>
    public float Damping { get; set; }

    /// <summary>Nothing in the physics moves a frozen body.</summary>
    public bool IsFrozen { get; set; }

    public bool IsAwake => Solid.Awake;

    /// <summary>Of its box, whatever the signs of the scale.</summary>
    public Vector2 Size => Vector2.Max(Vector2.Abs(Object.Scale.AsVector2()), new(ShortestSide));

    /// <summary>Of its circle, with the scale.</summary>
    public float? ScaledRadius => Radius * MathF.Max(Size.X, Size.Y);

    internal Solid Solid { get; } = new() { BodyType = BodyType.Dynamic, FixedRotation = true };

    public void ApplyImpulse(Vector2 impulse)
    {
        FollowObject();
        Solid.ApplyLinearImpulse(new Point(impulse.X, impulse.Y));
    }

    /// <summary>Takes it out of the physics. Its object stays where it is.</summary>
    public void Release()
    {
        if (_world != null && _world.Bodies.Remove(this))
            _world.Solver.Remove(Solid);
    }

    internal void FollowObject()
    {
        (Solid.BodyType, Solid.LinearDamping) = (IsFrozen ? BodyType.Static : BodyType.Dynamic, Damping);
        if (_shape != (Size, Radius))
            Reshape();
        var place = new Point(Position.X, Position.Y);
        if (place != Solid.Position)
            (Solid.Position, Solid.Awake) = (place, true);
    }

    internal void LeadObject() => Position = new(Solid.Position.X, Solid.Position.Y, Position.Z);

    protected override void OnCreate()
    {
        _world = PlaneWorld.Around(this);
        _world.Bodies.Add(this);
        _world.Solver.Add(Solid);
    }

    protected override void OnDestroy() => Release();

    void Reshape()
    {
        _shape = (Size, Radius);
        if (Solid.FixtureList.Count > 0)
            Solid.Remove(Solid.FixtureList[0]);
        if (ScaledRadius is { } radius)
            Solid.CreateCircle(radius, Density);
        else
            Solid.CreateRectangle(Size.X, Size.Y, Density, Point.Zero);
        if (Mass is { } mass)
            Solid.Mass = mass;
        Solid.Awake = true;
    }
}
