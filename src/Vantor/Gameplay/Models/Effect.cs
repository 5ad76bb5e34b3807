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
    DecalView? _glow;
    float _age;

    /// <summary>How long it lasts from its start.</summary>
    public float Seconds { get; set; }

    /// <summary>Set before its start, it spreads its particles over so many metres, and makes the ground glow there.</summary>
    public float? Radius { get; set; }

    protected override void OnStart()
    {
        VantorAudio.HandleAudioEvent(_look.Sound, Object);
        if (_look.FacesCamera && Game.Camera is { } camera)
            _model?.FaceTowards(camera.Position);
        if (Radius is { } radius)
            Spread(radius);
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

    void Spread(float radius)
    {
        foreach (ParticleView particles in _particles)
            (particles.Radius, particles.Density) = (radius * 0.5f, _look.Density * radius);
        _glow = Object.Add<DecalView>(glow => (glow.Image, glow.Size) = (DecalView.Glow, new(radius * 1.8f)));
    }

    void Show()
    {
        float left = MathF.Min((Seconds - _age) / FadeSeconds, 1);
        if (_model != null)
        {
            // A clip that ends brings its own rise and fall.
            float size = _look.Scale * (_model.Animator.Clip.Loops ? Ease.Out(MathF.Min(_age / GrowSeconds, left)) : 1);
            _model.Scale = new(MathF.Max(size, 0.01f));
        }
        if (_light != null)
            _light.Strength = _look.LightStrength * left * float.Lerp(1, 0.4f, MathF.Min(_age / 0.4f, 1));
        _glow?.Colour = (_look.Light ?? Colour.White).WithAlpha(0.35f * left);
        foreach (ParticleView particles in _particles)
            particles.IsEnabled = left >= 1 || _age < GrowSeconds;
    }
}
