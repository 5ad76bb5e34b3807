namespace Vantor.Gameplay.Town.Plan;

/// <summary>A piece of the town around a spot, in metres across the screen and away from the camera.</summary>
public sealed record Oval(float Width, float Depth) : Spot
{
    public Oval Grown(float metres) => this with { Width = Width + (2 * metres), Depth = Depth + (2 * metres) };

    /// <summary>A point of the world on its edge; the angle is in radians.</summary>
    public Vector2 EdgeAt(float angle) => Position.Flat() + ToWorld(GroundPlane.Heading(angle) * new Vector2(Width, Depth) / 2);

    /// <summary>About how many metres a point of the world lies outside; less than 0 inside.</summary>
    public float DistanceTo(Vector2 world)
    {
        Vector2 offset = ToSeen(world) - new Vector2(X, Y);
        float share = (2 * offset / new Vector2(Width, Depth)).Length();
        return share == 0 ? -Depth / 2 : offset.Length() * (1 - (1 / share));
    }
}
