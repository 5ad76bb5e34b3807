namespace Engine;

/// <summary>One step in time.</summary>
partial class Agent
{
    /// <summary>How quickly, per second, a swerve follows what the crowd asks for.</summary>
    const float Nimbleness = 12;

    Vector2 _swerve;

    /// <param name="aside">The velocity with which it should get out of others' way.</param>
    internal void Step(float seconds, Vector2 aside)
    {
        if (HasPath && _plannedWith != Mesh.Version)
            SetDestination(_destination);
        if (HasPath)
            FollowPath(seconds);
        else
            Roll(seconds);
        Swerve(seconds, aside);
        if (_velocity.Length() > 0.1f)
            Yaw = Wrap(Yaw + Math.Clamp(Wrap(_velocity.Yaw() - Yaw), -TurnSpeed * seconds, TurnSpeed * seconds));
    }

    static float Wrap(float radians) => MathF.IEEERemainder(radians, MathF.Tau);

    void FollowPath(float seconds)
    {
        float toGo = MathF.Max(0, RemainingDistance - StoppingDistance);
        float speed = SpeedOnPath(toGo, seconds);
        float stride = speed * seconds;
        for (; HasPath; _corner++)
        {
            Vector2 leg = NextCorner - _place;
            if (leg.Length() > stride)
            {
                _velocity = leg.Unit() * speed;
                _place += leg.AtMost(stride);
                return;
            }
            (_place, stride) = (NextCorner, stride - leg.Length());
        }
        Halt();
    }

    /// <summary>As fast as it can get, while it is still able to brake in time. Only turning back by more than a right angle costs speed.</summary>
    float SpeedOnPath(float toGo, float seconds)
    {
        float against = MathF.Min(0, Vector2.Dot(_velocity, (NextCorner - _place).Unit()));
        float now = MathF.Max(0, _velocity.Length() + against), change = Acceleration * seconds;
        return Math.Clamp(MathF.Min(Speed, MathF.Sqrt(2 * Acceleration * toGo)), now - change, now + change);
    }

    void Roll(float seconds)
    {
        bool isSteered = _isSteered;
        _isSteered = false;
        if (!isSteered)
            _velocity -= _velocity.AtMost(Acceleration * seconds);
        if (!isSteered || _velocity == default)
            _sidestep = default;
        if (_velocity == default)
            return;
        Vector2 reached = isSteered ? SlideRound(_velocity * seconds) : Mesh.Slide(_place, _velocity * seconds);
        (_velocity, _place) = ((reached - _place) / seconds, reached);
    }

    void Swerve(float seconds, Vector2 aside)
    {
        // In the last metre it keeps to its way more and more, or it would orbit whoever stands on its goal.
        float willingness = HasPath ? MathF.Min(1, RemainingDistance / (2 * Radius)) : 1;
        _swerve += (aside.AtMost(0.6f * Speed * willingness) - _swerve) * (1 - MathF.Exp(-Nimbleness * seconds));
        if (_swerve.Length() < 0.001f)
            return;
        _place = Mesh.Slide(_place, _swerve * seconds);
        if (!HasPath)
            return;
        while (_corner < _path.Points.Count - 1 && Mesh.IsFree(_place, _path.Points[_corner + 1].Flat()))
            _corner++;
        if (!Mesh.IsFree(_place, NextCorner))
            SetDestination(_destination);
    }
}
