using Vantor.Interface.Kit;

namespace Vantor.Prototypes.Experiments;

/// <summary>What a prototype needs to be looked at and worked.</summary>
static class Staging
{
    const float FlatCameraDistance = 10;

    /// <summary>Waits for a click on one of the controls, and returns its place among them.</summary>
    public static Task<int> FirstClicked(this IEnumerable<Element> controls, CancellationToken token) =>
        Frame.WhenAny(token, [.. controls.Select(control => (Func<CancellationToken, Task>)control.NextClick)]);

    /// <summary>Makes a flat camera show the square around an area of the plane of x and y.</summary>
    public static void FitTo(this Camera camera, Area view) =>
        (camera.Position, camera.FlatHeight) = (new(view.Centre, -FlatCameraDistance), MathF.Max(view.Size.X, view.Size.Y));

    extension(SceneObject holder)
    {
        /// <summary>A camera that looks down at a point of its holder. The angles are degrees.</summary>
        public Camera AddCamera(Vector3 focus, float distance, float pitch, float yaw = 0)
        {
            var look = Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(yaw), float.DegreesToRadians(pitch), 0);
            SceneObject eye = holder.Child("Camera", at: focus - Vector3.Transform(Vector3.UnitZ * distance, look));
            eye.LocalRotation = look;
            return eye.Add<Camera>();
        }

        /// <summary>A camera without perspective that faces the plane of x and y.</summary>
        public Camera AddFlatCamera(float height)
        {
            Camera camera = holder.AddCamera(focus: Vector3.Zero, FlatCameraDistance, pitch: 0);
            (camera.FlatHeight, camera.Background) = (height, Theme.Plum);
            return camera;
        }

        /// <summary>A line at the foot of the window.</summary>
        public Panel AddHint(string text) => holder.Put(
            new Panel { Name = "Hint", Children = { new Label(text, Style.Number.At(28)) { Anchor = Anchor.Bottom, Margin = 36 } } }
                .OnCanvas(CanvasOrder.Signs));
    }
}
