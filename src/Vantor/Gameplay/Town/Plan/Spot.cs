namespace Vantor.Gameplay.Town.Plan;

/// <summary>A place in the town as the player sees it: metres to the right of the square's middle, and away from the camera.</summary>
public record Spot
{
    /// <summary>In degrees: the way the camera looks.</summary>
    const float ViewYaw = -38;

    static readonly Vector2 Away = GroundPlane.Heading(float.DegreesToRadians(ViewYaw));

    public float X { get; init; }

    public float Y { get; init; }

    /// <summary>In degrees: 0 faces the camera, 90 the left of the screen.</summary>
    public float Turn { get; init; }

    public Vector3 Position => ToWorld(new(X, Y)).Raised();

    /// <summary>In the world, in degrees.</summary>
    public float Yaw => ViewYaw + 180 + Turn;

    public Quaternion Rotation => Quaternion.TurnByDegrees(Yaw);

    public static Vector2 ToWorld(Vector2 seen) => (Away.Right() * seen.X) + (Away * seen.Y);

    public static Vector2 ToSeen(Vector2 world) => new(Vector2.Dot(world, Away.Right()), Vector2.Dot(world, Away));
}
