namespace Vantor.Prototypes.Experiments.Controls;

/// <summary>Bodies with their height. The game's own walkers need only what they cover of the ground.</summary>
public static class BodyExtensions
{
    /// <summary>Whether a sphere reaches a body on one of some layers.</summary>
    public static bool IsSphereTouching(this World world, Vector3 centre, float radius, ReadOnlySpan<string> layers)
    {
        foreach (Body body in world.FindAll<Body>())
        {
            if (body.IsActive && layers.Contains(body.Object.Layer) && body.WayTo(centre, height: 0).Length() <= radius)
                return true;
        }
        return false;
    }

    /// <summary>The shortest way from a body to an upright line; zero if they meet.</summary>
    public static Vector3 WayTo(this Body body, Vector3 foot, float height)
    {
        Footprint footprint = body.Footprint;
        Vector2 ahead = GroundPlane.Heading(footprint.Yaw), right = ahead.Right(), offset = foot.Flat() - footprint.Centre, half = footprint.Size / 2;
        Vector2 own = new(Vector2.Dot(offset, right), Vector2.Dot(offset, ahead));
        Vector2 beyond = own - (footprint.IsRound ? own.AtMost(half.X) : Vector2.Clamp(own, -half, half));
        float above = MathF.Max(0, foot.Y - body.Top), below = MathF.Max(0, body.Bottom - foot.Y - height);
        return ((right * beyond.X) + (ahead * beyond.Y)).Raised() with { Y = above - below };
    }
}
