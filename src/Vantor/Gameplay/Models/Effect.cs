using Vantor.Audio;

namespace Vantor.Gameplay.Models;

/// <summary>Something that flares up in the world and removes itself: a spell, the spark of a blow, a puff of smoke.</summary>
public sealed partial class Effect : Component
{
    const float GrowSeconds = 0.1f, FadeSeconds = 0.2f;

    readonly List<ParticleView> _particles = [];
    EffectLook _look = null!;
    Model? _model;
    PointLight? _light;
    float _age;

    /// <summary>How long it lasts from its start.</summary>
    public float Seconds { get; set; }

    /// <summary>How far it reaches along the ground, as a multiple of its own size; rings and burning ground measure one metre.</summary>
    public float Radius { get; set; } = 1;

    protected override void OnStart()
    {
        VantorAudio.HandleAudioEvent(_look.Sound, Object);
        Show();
    }

    protected override void OnUpdate()
    {
        _age += Time.Delta;
        if (_age >= Seconds)
            Object.Destroy();
        else
            Show();
    }

    void Show()
    {
        float left = MathF.Min((Seconds - _age) / FadeSeconds, 1);
        if (_model != null)
        {
            // A clip that ends brings its own rise and fall.
            float size = _look.Scale * (_model.Animator.Clip.Loops ? Ease.Out(MathF.Min(_age / GrowSeconds, left)) : 1);
            _model.Scale = MathF.Max(size, 0.01f) * new Vector3(Radius, 1, Radius);
        }
        if (_light != null)
            _light.Strength = _look.LightStrength * left * float.Lerp(1, 0.4f, MathF.Min(_age / 0.4f, 1));
        foreach (ParticleView particles in _particles)
            particles.IsEnabled = left >= 1 || _age < GrowSeconds;
    }
}
