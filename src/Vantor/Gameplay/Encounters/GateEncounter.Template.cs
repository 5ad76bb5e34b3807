using Vantor.Audio;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Encounters;

partial class GateEncounter
{
    /// <summary>How long the leaf takes to sink, as in its sounds. A hero with the key doesn't stop, and is in the doorway at once.</summary>
    const float OpeningSeconds = 0.6f, KeySeconds = 0.17f;

    static readonly Motion Rattle = new(0.35f, Ease.Linear);

    Model _model = null!;
    GateDecal _decal = null!;
    SceneObject _doorway = null!;
    string? _icon;

    /// <param name="model">Such as "crypt_gate_sun"; its last word says which key the map shows.</param>
    public static Template<GateEncounter> TemplateFor(string model) => new(model, gate =>
    {
        string key = model[(model.LastIndexOf('_') + 1)..];
        gate._icon = key is "sun" or "moon" or "star" ? $"icons/lock_{key}" : null;
        gate._model = gate.Object.AddProp(model);
        gate._decal = gate.Object.Create(Prefabs.Instance.GateDecalTemplate);
        gate._doorway = gate.Object.Child("Doorway");
        gate._doorway.Add<DynamicObstacle>();
    });

    /// <summary>The leaf sinks into the ground, which looks right from both sides.</summary>
    public void OpenGate(bool hasKey = false)
    {
        _model.Animator.Pace = _model.Info.Clips["Open"].Seconds / (hasKey ? KeySeconds : OpeningSeconds);
        _model.Open(Token).Drop(this);
        _doorway.IsActive = false;
        _decal.Hide();
        VantorAudio.HandleAudioEvent(hasKey ? "gate_unlocked" : "gate", Object);
    }

    void Shudder(Vector3 side)
    {
        Object.Spawn(EncounterLooks.Dust, Position + (side * 0.4f));
        _model.Animate(Rattle, t => _model.LocalPosition = new(0, 0, 0.07f * (1 - t) * MathF.Sin(3 * MathF.Tau * t))).Drop(this);
    }
}
