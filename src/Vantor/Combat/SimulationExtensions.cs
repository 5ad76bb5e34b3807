namespace Vantor.Combat;

/// <summary>Maps between the world and the flat plane in which fights are computed.</summary>
public static class SimulationExtensions
{
    public static Vector2 ToSimulation(this Vector3 world) => new(world.X, world.Z);

    public static Vector3 ToWorld(this Vector2 plane, float height = 0) => new(plane.X, height, plane.Y);
}
