namespace Vantor.Interface.Widgets;

/// <summary>Makes its element a sign in the world, which stands on the element's parent and always faces the camera.</summary>
public sealed class CameraFacingCanvas : Component
{
    public Canvas Canvas { get; private set; } = null!;

    protected override void OnCreate()
    {
        Canvas = Object.Get<Canvas>() ?? Object.Add<Canvas>();
        Canvas.IsInWorld = true;
    }
}
