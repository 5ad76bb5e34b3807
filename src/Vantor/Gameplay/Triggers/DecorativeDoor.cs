using Vantor.Audio;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Triggers;

/// <summary>A door that stops nobody: it swings away from the hero when he walks into it, and stays open.</summary>
public sealed class DecorativeDoor : Component, IPlayerTriggeredObject
{
    Model _model = null!;
    Body _threshold = null!;

    /// <param name="model">Such as "crypt_door".</param>
    public static Template<DecorativeDoor> TemplateFor(string model) => new(model, door =>
    {
        door._model = door.Object.AddProp(model);
        for (int i = 0; i < door._model.Bodies.Count; i++)
            door._model.Bodies[i].IsEnabled = !door._model.Info.Bodies[i].Opens;

        // Deep enough for the wings to be out of the way when a running hero gets there.
        door._threshold = door.Object.Add<Body>(body => body.Size = new(2.6f, 2, 4));
    });

    public void OnPlayerInteract(Vector3 source, Vector3 direction, float force)
    {
        _threshold.IsEnabled = false;

        // The clip swings the wings to the back, and the frame looks the same from both sides.
        if (Vector3.Dot(source - Position, Object.Forward) <= 0)
            _model.LocalRotation = Quaternion.LookAlong(-Vector3.UnitZ);
        _model.Open(Token).Drop(this);
        VantorAudio.HandleAudioEvent("door", Object);
    }
}
