using Vantor.Prototypes.Experiments.Navigation;

namespace Vantor.Prototypes.Experiments.Controls;

/// <summary>Moves its object as an upright capsule that stands on it. Floors and solid bodies stop it, and it slides along them.</summary>
public sealed class CapsuleMover : Component
{
    public float Radius { get; set; } = 0.4f;

    /// <summary>From tip to tip.</summary>
    public float Height { get; set; } = 1;

    public void Move(Vector3 way)
    {
        // In steps this short its axis never enters a body, so there is always one nearest way out.
        int steps = (int)MathF.Ceiling(way.Length() / (Radius / 2));
        Vector3 place = Position;
        for (int step = 0; step < steps; step++)
            place = PushedOut(place + (way / steps));
        Position = place;
    }

    Vector3 PushedOut(Vector3 place)
    {
        foreach (Body body in Game.World.FindAll<Body>())
        {
            if (!body.IsActive || !(body.IsSolid || body.Object.Layer == NavigationSurface.FloorLayer))
                continue;
            Vector3 away = body.WayTo(place + (Vector3.UnitY * Radius), MathF.Max(0, Height - (2 * Radius)));
            if (away.Length() is > 0 and var distance && distance < Radius)
                place += away * ((Radius / distance) - 1);
        }
        return place;
    }
}
