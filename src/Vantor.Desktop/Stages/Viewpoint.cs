/*
 * Takes down a camera's position, turn and frustum once, so that they hold for the whole frame
 * even if the camera moves on. The axes and the focus are worked out from them on demand.
 */
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Stages;

/// <summary>A camera as it stands in one frame.</summary>
readonly struct Viewpoint
{
    public const float Near = 0.5f, Far = 160;

    const float FarthestFocus = 60;

    public Viewpoint(Camera camera)
    {
        Eye = camera.Position;
        Turn = camera.Object.Rotation;
        Vector2 size = camera.HalfView * 2;
        Matrix4x4 lens = camera.FlatHeight is null
            ? Matrix4x4.CreatePerspectiveLeftHanded(size.X * Near, size.Y * Near, Near, Far)
            : Matrix4x4.CreateOrthographicLeftHanded(size.X, size.Y, Near, Far);
        Frustum = new(Matrix4x4.CreateLookToLeftHanded(Eye, Forward, Up) * lens);
        // Follows the middle ray down to height zero: an eye 10 up with Forward.Y at -0.5 gives
        // 20. A level or rising view does not get there and takes Near, which also keeps zero out
        // of the division.
        Distance = Forward.Y < 0 ? Math.Clamp(Eye.Y / -Forward.Y, Near, FarthestFocus) : Near;
    }

    public Vector3 Eye { get; }

    public Quaternion Turn { get; }

    public Frustum Frustum { get; }

    /// <summary>From the eye to <see cref="Focus"/>.</summary>
    public float Distance { get; }

    /// <summary>The ground in the middle of the view.</summary>
    public Vector3 Focus => Eye + (Forward * Distance);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Turn);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Turn);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Turn);
}
