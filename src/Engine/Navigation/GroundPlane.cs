namespace Engine;

/// <summary>Points and directions on the ground, where a Vector2 holds the world's x and z.</summary>
public static class GroundPlane
{
    public static Vector2 Heading(float yaw)
    {
        (float sin, float cos) = MathF.SinCos(yaw);
        return new(sin, cos);
    }

    public static Vector2 Flat(this Vector3 point) => new(point.X, point.Z);

    extension(Vector2 vector)
    {
        public Vector3 Raised() => new(vector.X, 0, vector.Y);

        /// <summary>Radians from +z towards +x.</summary>
        public float Yaw() => MathF.Atan2(vector.X, vector.Y);

        /// <summary>Turned by a quarter, clockwise as seen from above.</summary>
        public Vector2 Right() => new(vector.Y, -vector.X);

        /// <summary>Of length 1, or zero if it is too short to have a direction.</summary>
        public Vector2 Unit() => vector.LengthSquared() > 1e-10f ? Vector2.Normalize(vector) : default;

        public Vector2 AtMost(float length) => vector.LengthSquared() > length * length ? vector.Unit() * length : vector;
    }
}
