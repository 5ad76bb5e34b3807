namespace Engine;

/// <summary>
/// An upright box or cylinder on an object. Solid ones are cut out of the <see cref="Ground"/>; any can be measured, touched and clicked.
/// </summary>
public sealed partial class Body : Component
{
    Ground? _ground;

    /// <summary>Along the object's x, y and z, before its scale.</summary>
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>From the object to the middle of the body's base.</summary>
    public Vector3 Offset { get; set; }

    public bool IsRound { get; set; }

    /// <summary>It stops walkers, at the place where it appeared, until it is hidden, disabled or destroyed.</summary>
    public bool IsSolid
    {
        get;
        set
        {
            field = value;
            UpdateGround();
        }
    }

    /// <summary>Hears clicks that neither an element nor a nearer body with a listener has taken.</summary>
    public Action<PointerEvent>? Clicked { get; set; }

    /// <summary>What it covers of the world's ground.</summary>
    public Footprint Footprint
    {
        get
        {
            Matrix4x4 world = Object.WorldMatrix;
            Vector3 right = new(world.M11, world.M12, world.M13), ahead = new(world.M31, world.M32, world.M33);
            Vector2 size = Size.Flat() * new Vector2(right.Length(), ahead.Length());
            return new(OnAxis(0).Flat(), size, ahead.Flat().Yaw(), IsRound);
        }
    }

    /// <summary>In the world, as are <see cref="Middle"/> and <see cref="Top"/>.</summary>
    public float Bottom => OnAxis(0).Y;

    public Vector3 Middle => OnAxis(0.5f);

    public float Top => OnAxis(1).Y;

    /// <summary>The distance at which a ray enters this body, if it does.</summary>
    public float? Hit(Ray ray)
    {
        Stretch inside = new Silhouette(Footprint).Pierce(ray.Start.Flat(), ray.Direction.Flat()).Between(Bottom, Top, ray.Start.Y, ray.Direction.Y);
        return inside.IsEmpty ? null : inside.Enter;
    }

    protected override void OnEnable() => UpdateGround();

    protected override void OnDisable()
    {
        UpdateGround();
        EndAllTouches();
    }

    /// <summary>Follows its switches; a ground that comes later calls it, too.</summary>
    internal void UpdateGround()
    {
        Ground? ground = IsSolid && IsActive ? Ground.Below(Object) : null;
        if (ground == _ground)
            return;
        _ground.OrNull?.Remove(this);
        _ground = ground;
        ground?.Add(this);
    }

    Vector3 OnAxis(float shareOfHeight) => Vector3.Transform(Offset with { Y = Offset.Y + (Size.Y * shareOfHeight) }, Object.WorldMatrix);
}
