using Vantor.Interface.Kit;

namespace Vantor.Prototypes.Experiments;

/// <summary>What a prototype in three dimensions needs to be looked at.</summary>
static class Staging
{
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

        /// <summary>A line at the foot of the window.</summary>
        public Panel AddHint(string text) => holder.Put(
            new Panel { Name = "Hint", Children = { new Label(text, Style.Number.At(28)) { Anchor = Anchor.Bottom, Margin = 36 } } }
                .OnCanvas(CanvasOrder.Signs));
    }
}
