namespace Vantor.Gameplay.Avatars;

partial class CameraController
{
    /// <summary>In degrees: the view goes down and to the north-west. Levels keep their south and east walls low for it.</summary>
    const float Pitch = 47, Yaw = -38, FieldOfView = 32;

    /// <summary>In metres.</summary>
    const float Distance = 22;

    /// <summary>It looks at the point where it is created: <c>scene.Create(CameraController.Template, at: hero.Position)</c>.</summary>
    public static readonly Template<CameraController> Template = new("Camera", controller =>
    {
        controller.Object.LocalRotation = Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(Yaw), float.DegreesToRadians(Pitch), 0);
        controller.Camera = controller.Object.Add<Camera>(camera => camera.FieldOfView = FieldOfView);
    });

    protected override void OnCreate() => Position -= Object.Forward * Distance;
}
