namespace Engine;

/// <summary>A post or a prop beside a wall makes a pocket in which sliding ends. A steered agent steps out of it, and goes on.</summary>
partial class Agent
{
    /// <summary>It is caught when less than this share of its step is left.</summary>
    const float CaughtShare = 0.35f;

    /// <summary>In metres. What a wider sidestep would take is a wall or a corner, and may stop it.</summary>
    const float ShortestSidestep = 0.4f, WidestSidestep = 1.7f;

    /// <summary>In metres: how far the way is tried behind a sidestep, and how much of that it must get on.</summary>
    const float TrialLength = 2, LeastGain = 0.55f;

    /// <summary>In radians, about: the turn of the steering at which a sidestep is given up.</summary>
    const float ChangeOfMind = 0.4f;

    /// <summary>What is left of it. It is carried through, or the next step would slide back into the pocket.</summary>
    Vector2 _sidestep;

    Vector2 _sidestepHeading;

    Vector2 SlideRound(Vector2 step)
    {
        Vector2 heading = step.Unit();
        if (_sidestep == default || Vector2.Distance(heading, _sidestepHeading) > ChangeOfMind)
        {
            Vector2 reached = Mesh.Slide(_place, step);
            bool isCaught = Vector2.Distance(_place, reached) < CaughtShare * step.Length();
            (_sidestep, _sidestepHeading) = (isCaught ? FindSidestep(heading) : default, heading);
            if (_sidestep == default)
                return reached;
        }
        Vector2 aside = _sidestep.AtMost(step.Length());
        _sidestep -= aside;
        return Mesh.Slide(_place, aside);
    }

    /// <summary>The shortest after which the way is open; zero if there is none.</summary>
    Vector2 FindSidestep(Vector2 heading)
    {
        for (float width = ShortestSidestep; width <= WidestSidestep; width += ShortestSidestep)
        {
            Vector2 right = heading.Right() * width;
            (float toRight, float toLeft) = (GainAfter(right, heading), GainAfter(-right, heading));
            if (MathF.Max(toRight, toLeft) >= LeastGain)
                return toRight >= toLeft ? right : -right;
        }
        return default;
    }

    /// <summary>Neither what the sidestep itself gains along a slanted wall counts, nor the way back into the pocket.</summary>
    float GainAfter(Vector2 sidestep, Vector2 heading)
    {
        Vector2 beside = Mesh.Slide(_place, sidestep), beyond = Mesh.Slide(beside, heading * TrialLength);
        return MathF.Min(Vector2.Dot(beyond - beside, heading), Vector2.Dot(beyond - _place, heading));
    }
}
