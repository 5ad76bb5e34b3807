#pragma warning disable IDE1006 // The names are those of the first experiments.

namespace Vantor.Prototypes.Experiments.Controls;

/// <summary>Lets the mouse turn the object that carries it. It has nothing to do with the dungeon's camera.</summary>
public sealed class cameraController : Toy
{
    /// <summary>Degrees for each unit of the mouse's axis and each second of the frame.</summary>
    public float mouseSensitivity;

    SceneObject parent = null!;

    protected override string? Missing => parent == null ? "parent" : null;

    public void Rotate() => parent.LocalRotation *= Quaternion.TurnByDegrees(Game.Axis("Mouse X") * mouseSensitivity * Time.Delta);

    protected override void OnStart()
    {
        base.OnStart();
        Pointer pointer = Game.Pointer;
        pointer.IsLocked = true;
        Object.Scene.Token.Register(() => pointer.IsLocked = false);
    }

    protected override void TakeReferences() => parent = Object.Parent is Scene ? null! : Object.Parent!;

    protected override void Step() => Rotate();
}
