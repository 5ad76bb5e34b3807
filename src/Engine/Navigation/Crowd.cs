namespace Engine;

/// <summary>The agents of one mesh. It moves them, and keeps them from standing in each other or running into each other.</summary>
public sealed class Crowd(NavigationMesh mesh)
{
    /// <summary>Metres per second at which two part, for each metre of overlap.</summary>
    const float Springiness = 8;

    /// <summary>A meeting that is further off than this many seconds is nobody's concern yet.</summary>
    const float Horizon = 1.2f;

    readonly List<Agent> _agents = [];
    Vector2[] _asides = [];

    public void Add(Agent agent)
    {
        _agents.Add(agent);
        agent.StandOn(mesh);
    }

    public void Remove(Agent agent)
    {
        if (_agents.Remove(agent))
            agent.StandOn(null);
    }

    public void Update(float delta)
    {
        if (delta <= 0)
            return;
        if (_asides.Length < _agents.Count)
            _asides = new Vector2[_agents.Count * 2];
        Array.Clear(_asides);

        // Every pair is settled from where both stood before the step.
        for (int one = 0; one < _agents.Count; one++)
        {
            for (int other = 0; other < one; other++)
                Settle(one, other);
        }
        for (int i = 0; i < _agents.Count; i++)
        {
            if (!_agents[i].IsKinematic)
                _agents[i].Step(delta, _asides[i]);
        }
    }

    void Settle(int first, int second)
    {
        Agent one = _agents[first], other = _agents[second];
        Vector2 gap = (one.Position - other.Position).Flat(), approach = (one.Velocity - other.Velocity).Flat();
        float room = one.Radius + other.Radius, distance = gap.Length();
        if (distance > room + (approach.Length() * Horizon))
            return;

        // Two on the very same spot part in a direction that differs from pair to pair.
        Vector2 away = distance > 0.01f ? gap / distance : GroundPlane.Heading(first + (2 * second));
        Vector2 parting = away * (MathF.Max(0, room - distance) * Springiness);
        (Vector2 dodge, float inSeconds) = Dodge(gap, approach, room);
        float share = Yields(one) && Yields(other) ? 0.5f : 1;
        _asides[first] += PartOf(one) * share;
        _asides[second] -= PartOf(other) * share;

        Vector2 PartOf(Agent agent)
        {
            bool getsThatFar = agent.HasPath && agent.Velocity.Length() * inSeconds <= agent.RemainingDistance;
            return Yields(agent) ? parting + (getsThatFar ? dodge : default) : default;
        }
    }

    static bool Yields(Agent agent) => agent is { AvoidsOthers: true, IsKinematic: false };

    /// <summary>The velocity across their approach that lets two just miss each other, and when they pass. Head-on, each goes to the right.</summary>
    static (Vector2 Velocity, float InSeconds) Dodge(Vector2 gap, Vector2 approach, float room)
    {
        Vector2 along = approach.Unit();
        float ahead = -Vector2.Dot(gap, along), beside = Vector2.Dot(gap, along.Right());
        if (ahead <= 0 || MathF.Abs(beside) >= room || ahead > room + (approach.Length() * Horizon))
            return default;
        float seconds = ahead / approach.Length();
        float lacking = (beside > -0.05f ? room : -room) - beside;
        return (along.Right() * (lacking / MathF.Max(seconds, 0.25f)), seconds);
    }
}
