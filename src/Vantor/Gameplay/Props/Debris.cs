namespace Vantor.Gameplay.Props;

/// <summary>A loose piece of a prop. It flies, tumbles, bounces on the ground and comes to rest; disabled, it stays where it is.</summary>
public sealed class Debris : Component
{
    const float Gravity = 14, Bounciness = 0.3f;

    /// <summary>The metres per second that it loses in a second on the ground.</summary>
    const float Friction = 12;

    /// <summary>The radians per second of tumbling for each metre per second of a push that misses its middle by a metre.</summary>
    const float Leverage = 8;

    Vector3 _velocity, _spin;

    /// <summary>In kilograms.</summary>
    public float Mass { get; set; } = 1;

    /// <summary>The height at which its origin lies when it rests.</summary>
    public float RestHeight { get; set; }

    /// <param name="offCentre">From its middle to where it is pushed.</param>
    public void Push(Vector3 force, ForceMode mode = ForceMode.Impulse, Vector3 offCentre = default)
    {
        const float Moment = 0.02f;
        float seconds = mode is ForceMode.Force or ForceMode.Acceleration ? Moment : 1;
        Vector3 change = force * seconds / (mode is ForceMode.Force or ForceMode.Impulse ? Mass : 1);
        _velocity += change;
        _spin += Vector3.Cross(offCentre, change) * Leverage;
    }

    protected override void OnUpdate()
    {
        if (_velocity == Vector3.Zero && Position.Y <= RestHeight)
            return;
        _velocity.Y -= Gravity * Time.Delta;
        Position += _velocity * Time.Delta;
        if (_spin.Length() > 0.01f)
            Object.Rotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(_spin), _spin.Length() * Time.Delta) * Object.Rotation;
        if (Position.Y <= RestHeight)
            MeetGround();
    }

    void MeetGround()
    {
        Position = Position with { Y = RestHeight };
        Vector2 sliding = _velocity.Flat() - _velocity.Flat().AtMost(Friction * Time.Delta);
        float rebound = -_velocity.Y * Bounciness;
        _velocity = sliding.Raised() with { Y = rebound > 2 * Gravity * Time.Delta ? rebound : 0 };
        _spin *= Bounciness;
    }
}
