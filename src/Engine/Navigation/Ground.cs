namespace Engine;

/// <summary>
/// What a level is to those in it: floors with the solid bodies cut out, the walkers on them, and what an eye sees and has seen.
/// Bodies and walkers may come and go at any time, also in a scene that was loaded on top of this one.
/// <code>scene.Add&lt;Ground&gt;(ground => ground.Floors = floors);</code>
/// </summary>
public sealed class Ground : Component
{
    /// <summary>In metres. One sees over solid bodies up to this height.</summary>
    const float EyeLevel = 1.5f;

    readonly Dictionary<Body, (Footprint Footprint, bool IsTall)> _standing = [];
    readonly List<Body> _newBodies = [];
    readonly List<Walker> _walkers = [];
    NavigationMesh _mesh = null!;
    SightRing _sight = null!;
    Crowd? _crowd;

    /// <summary>They may overlap. After a change, call <see cref="Build"/>.</summary>
    public IReadOnlyCollection<Area> Floors { get; set; } = [];

    /// <summary>The distance that walkers keep from walls and edges.</summary>
    public float AgentRadius { get; set; } = 0.4f;

    /// <summary>The object from which the fog is lifted; with none it stays as it is.</summary>
    public SceneObject? Eye { get; set; }

    public float SightRadius { get; set; } = 12;

    public NavigationMesh Mesh
    {
        get
        {
            AdmitNewBodies();
            return _mesh;
        }
    }

    public SightRing Sight
    {
        get
        {
            AdmitNewBodies();
            return _sight;
        }
    }

    public Fog Fog { get; private set; } = null!;

    /// <summary>Starts again from the floors and from the solid bodies as they stand now, with all fog back.</summary>
    public void Build()
    {
        _newBodies.AddRange(_standing.Keys);
        _standing.Clear();
        _newBodies.ForEach(body => Measure(body));
        _newBodies.Clear();
        _mesh = new(AgentRadius, Floors, _standing.Values.Select(body => body.Footprint));
        _sight = new(_standing.Values.Where(body => body.IsTall).Select(body => body.Footprint));
        Fog = new(_mesh.Bounds);
        _crowd = new(_mesh);
        foreach (Walker walker in _walkers)
            _crowd.Add(walker.Agent);
    }

    /// <summary>The ground of an object's own scene, or else any that is switched on.</summary>
    internal static Ground? Below(SceneObject thing)
    {
        if (thing.FindAbove<Ground>() is { } own)
            return own;
        foreach (Ground ground in thing.Game.World.FindAll<Ground>())
        {
            if (ground.IsEnabled)
                return ground;
        }
        return null;
    }

    /// <summary>It is measured only when somebody needs it, so whoever made it can still move and turn it.</summary>
    internal void Add(Body body) => _newBodies.Add(body);

    internal void Remove(Body body)
    {
        if (!_standing.Remove(body, out (Footprint Footprint, bool IsTall) stood))
        {
            _newBodies.Remove(body);
            return;
        }
        _mesh.Remove(stood.Footprint);
        if (stood.IsTall)
            _sight.Remove(stood.Footprint);
    }

    internal void Add(Walker walker)
    {
        _walkers.Add(walker);
        _crowd?.Add(walker.Agent);
    }

    internal void Remove(Walker walker)
    {
        _walkers.Remove(walker);
        _crowd?.Remove(walker.Agent);
    }

    internal void AdmitNewBodies()
    {
        if (_crowd is null)
            return;
        foreach (Body body in _newBodies)
        {
            (Footprint footprint, bool isTall) = Measure(body);
            _mesh.Add(footprint);
            if (isTall)
                _sight.Add(footprint);
        }
        _newBodies.Clear();
    }

    protected override void OnCreate()
    {
        foreach (Body body in Game.World.FindAll<Body>())
            body.UpdateGround();
        foreach (Walker walker in Game.World.FindAll<Walker>())
            walker.UpdateGround();
        Build();
    }

    protected override void OnLateUpdate()
    {
        AdmitNewBodies();
        _walkers.ForEach(static walker => walker.FollowObject());
        _crowd!.Update(Time.Delta);
        _walkers.ForEach(static walker => walker.LeadObject());
        if (Eye.OrNull is { } eye)
        {
            _sight.Look(eye.Position, SightRadius);
            Fog.Update(_sight, Time.Delta);
        }
    }

    (Footprint Footprint, bool IsTall) Measure(Body body) => _standing[body] = (body.Footprint, body.Top > EyeLevel);
}
