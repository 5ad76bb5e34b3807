namespace Engine;

/// <summary>
/// Gives an object an <see cref="Engine.Agent"/> on the scene's <see cref="Ground"/>. Each follows the other; the object's height is its own affair.
/// </summary>
public sealed class Walker : Component
{
    readonly Agent _agent = new();
    Ground? _ground;
    (Vector2 Place, Quaternion Rotation) _agreed;   // how object and agent last stood together

    public Agent Agent
    {
        get
        {
            _ground.OrNull?.AdmitNewBodies();
            FollowObject();
            return _agent;
        }
    }

    /// <summary>
    /// Others move the object, through walls if they like. Let go where nobody can stand, it lands at once on the nearest ground
    /// that is connected with the place where it was taken.
    /// </summary>
    public bool IsKinematic
    {
        get => _agent.IsKinematic;
        set
        {
            Agent.SetKinematic(value);
            LeadObject();
        }
    }

    protected override void OnEnable() => UpdateGround();

    protected override void OnDisable() => UpdateGround();

    /// <summary>Follows its switches; a ground that comes later calls it, too.</summary>
    internal void UpdateGround()
    {
        Ground? ground = IsActive ? Ground.Below(Object) : null;
        if (ground == _ground)
            return;
        _ground.OrNull?.Remove(this);
        _ground = ground;
        ground?.Add(this);
    }

    internal void FollowObject()
    {
        (Vector2 Place, Quaternion Rotation) now = (Position.Flat(), Object.Rotation);
        if (now.Place != _agreed.Place)
            _agent.Position = Position;
        if (now.Rotation != _agreed.Rotation)
            _agent.Yaw = Object.Forward.Flat().Yaw();
        _agreed = now;
    }

    internal void LeadObject()
    {
        if (IsKinematic)
            return;
        Position = _agent.Position + new Vector3(0, Position.Y, 0);
        Object.Rotation = Quaternion.CreateFromYawPitchRoll(_agent.Yaw, 0, 0);
        _agreed = (Position.Flat(), Object.Rotation);
    }
}
