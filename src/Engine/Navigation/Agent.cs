namespace Engine;

/// <summary>The legs of a character: they follow a path or are steered, speed up, brake and turn. A <see cref="Crowd"/> moves them.</summary>
public sealed partial class Agent
{
    readonly WalkPath _path = new();
    NavigationMesh? _mesh;
    Vector2 _place, _velocity, _takenFrom;
    Vector3 _destination;
    int _corner;   // the index of the path's next point
    int _plannedWith;   // the mesh's version
    bool _isSteered;

    /// <summary>The most metres per second on a path.</summary>
    public float Speed { get; set; } = 5;

    /// <summary>Metres per second gained, or lost in braking, in a second.</summary>
    public float Acceleration { get; set; } = 25;

    /// <summary>Radians per second.</summary>
    public float TurnSpeed { get; set; } = float.DegreesToRadians(900);

    /// <summary>It halts with this many metres of its path left.</summary>
    public float StoppingDistance { get; set; }

    /// <summary>The room that it takes among other agents. Walls keep the mesh's own distance.</summary>
    public float Radius { get; set; } = 0.4f;

    /// <summary>It steps aside for others. If it doesn't, they must.</summary>
    public bool AvoidsOthers { get; set; } = true;

    /// <summary>Somebody carries it, and it neither walks nor steps aside.</summary>
    public bool IsKinematic { get; private set; }

    /// <summary>It has a ground to walk on.</summary>
    public bool IsOnGround => _mesh is not null;

    /// <summary>Put somewhere, it stands there and has forgotten its path.</summary>
    public Vector3 Position
    {
        get => _place.Raised();
        set
        {
            Halt();
            _place = value.Flat();
        }
    }

    /// <summary>Radians from +z towards +x.</summary>
    public float Yaw { get; set; }

    public Vector3 Velocity => _velocity.Raised();

    public bool HasPath => _corner < _path.Points.Count;

    /// <summary>Its path ends short of the destination, which can't be reached.</summary>
    public bool IsPathPartial => _path.IsPartial;

    /// <summary>Metres along its path; 0 without one.</summary>
    public float RemainingDistance => HasPath ? Vector2.Distance(_place, NextCorner) + _path.LengthFrom(_corner) : 0;

    Vector2 NextCorner => _path.Points[_corner].Flat();

    NavigationMesh Mesh => _mesh ?? throw new InvalidOperationException("This agent is on no ground.");

    /// <summary>The path is there when this returns.</summary>
    public void SetDestination(Vector3 destination)
    {
        Mesh.FindPath(Position, destination, _path);
        (_destination, _plannedWith) = (destination, Mesh.Version);
        _corner = _path.Points.Count > 1 && Vector3.Distance(_path.Points[0], Position) < 0.001f ? 1 : 0;
    }

    /// <summary>Steers it for one step, in place of a path. Left alone afterwards, it brakes.</summary>
    public void SetVelocity(Vector3 velocity)
    {
        Stop();
        (_velocity, _isSteered) = (velocity.Flat(), true);
    }

    /// <summary>Gives up the path and brakes.</summary>
    public void Stop() => _path.Clear();

    internal void StandOn(NavigationMesh? mesh)
    {
        Halt();
        _mesh = mesh;
    }

    internal void SetKinematic(bool isKinematic)
    {
        if (isKinematic == IsKinematic)
            return;
        IsKinematic = isKinematic;
        Halt();
        if (isKinematic)
            _takenFrom = _place;
        else
            _place = _mesh?.Land(_place, _takenFrom) ?? _place;
    }

    void Halt()
    {
        Stop();
        _velocity = _swerve = _sidestep = default;
    }
}
