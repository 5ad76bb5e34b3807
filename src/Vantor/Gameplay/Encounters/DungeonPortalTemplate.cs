/*
 * Turns two switches, the IsActive of Effect and of WaypointEffect, into gradual motion. OnUpdate
 * polls both, moves _openness up or down and hands it to Pose, which sets the stones' tint, their
 * animation pace and the light together. The runes have a progress of their own, which only grows.
 */
using Vantor.Audio;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Triggers;

namespace Vantor.Gameplay.Encounters;

/// <summary>The look of the exit: a ring of stones that stands dull and still until its <see cref="Effect"/> is switched on.</summary>
public sealed class DungeonPortalTemplate : Component
{
    const float OpeningSeconds = 0.8f, GlowStrength = 3.2f, RuneSize = 1.75f;

    static readonly Colour Dormant = new(72, 70, 88);

    Model _arch = null!;
    PointLight _glow = null!;
    float _openness, _runes;

    /// <summary>Active while the exit is open.</summary>
    public SceneObject Effect => _glow.Object;

    /// <summary>Active once the portal is a waypoint.</summary>
    public SceneObject WaypointEffect { get; private set; } = null!;

    public static Template<DungeonPortalTemplate> TemplateFor(string model) => new(model, portal =>
    {
        portal._arch = portal.Object.AddProp(model).KeepBelowEyeLevel();
        portal._arch.Add<TurnedToCamera>();
        portal._glow = portal.Object.AddGlow(1.5f, EncounterLooks.Azure, GlowStrength, range: 8, particles: ParticleStyles.Portal);
        portal.WaypointEffect = portal.Object.AddModel("runes_blue", scale: 0.01f);
        portal.WaypointEffect.IsActive = false;
        portal.Object.Create(ProximityInfo.Template, at: new(0, 3.2f, 0));
    });

    /// <summary>
    /// An exit that is open from the start is posed at 1 straight away, so it neither fades in nor
    /// sounds.
    /// </summary>
    protected override void OnStart() => Pose(Effect.IsActive ? 1 : 0);

    protected override void OnUpdate()
    {
        // Has to come before Pose, which lifts _openness off 0 and so keeps the sound to the start
        // of an opening.
        if (Effect.IsActive && _openness == 0)
            VantorAudio.HandleAudioEvent("portal", Object);
        if (WaypointEffect.IsActive && _runes < 1)
            SpreadRunes();
        // A frame of 0.02 seconds moves it by 0.02 / 0.8 = 0.025, so 40 such frames open the
        // portal.
        Pose(Math.Clamp(_openness + ((Effect.IsActive ? Time.Delta : -Time.Delta) / OpeningSeconds), 0, 1));
    }

    void SpreadRunes()
    {
        _runes = MathF.Min(1, _runes + (Time.Delta / OpeningSeconds));
        WaypointEffect.Scale = new(RuneSize * Ease.OutBack(_runes), RuneSize, RuneSize * Ease.OutBack(_runes));
    }

    void Pose(float openness)
    {
        _openness = openness;
        _arch.View.Tint = Dormant.Mix(Colour.White, openness);
        _arch.Animator.Pace = openness;
        _glow.Strength = GlowStrength * openness;
    }
}
