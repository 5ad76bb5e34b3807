namespace Engine;

public static class RotationExtensions
{
    extension(Quaternion)
    {
        /// <summary>The rotation that looks in a direction without leaning to a side.</summary>
        public static Quaternion LookAlong(Vector3 direction) => Quaternion.CreateFromYawPitchRoll(
            yaw: MathF.Atan2(direction.X, direction.Z),
            pitch: MathF.Atan2(-direction.Y, float.Hypot(direction.X, direction.Z)),
            roll: 0);

        /// <summary>A turn on the spot, clockwise as seen from above.</summary>
        public static Quaternion TurnByDegrees(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees));
    }

    extension(Vector3 direction)
    {
        /// <summary>This direction turned towards another by at most some radians. Its length stays.</summary>
        public Vector3 TurnTowards(Vector3 goal, float most)
        {
            Vector3 normal = Vector3.Cross(direction, goal);
            float sine = normal.Length();
            float radians = MathF.Min(most, MathF.Atan2(sine, Vector3.Dot(direction, goal)));

            // Directions on one line have no plane of their own: turn about as one does on the ground.
            Vector3 axis = sine > 1e-6f ? normal / sine : direction is { X: 0, Z: 0 } ? Vector3.UnitX : Vector3.UnitY;
            return Vector3.Transform(direction, Quaternion.CreateFromAxisAngle(axis, radians));
        }
    }
}
