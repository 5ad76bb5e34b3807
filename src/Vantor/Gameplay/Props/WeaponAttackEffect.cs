using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Props;

/// <summary>What a weapon draws in the air during an attack: the trails and particles of its object, and the arc of a blade.</summary>
public sealed class WeaponAttackEffect : Component
{
    /// <summary>The arc shows for this long, in the clip's own seconds, from the clip's moment "Attack".</summary>
    const float SwingSeconds = 0.18f;

    /// <summary>How far the arc sweeps meanwhile, in radians.</summary>
    const float Sweep = 0.9f;

    Model? _arc;
    Animator? _animator;
    bool _isOn;

    /// <summary>The arc of a blade or a claw, such as "slash" or "slash_red". Create it below the model that swings it.</summary>
    public static Template<WeaponAttackEffect> Swing(string model) => new("Swing", effect => effect._arc = effect.Object.AddModel(model));

    public void Enable() => Switch(true);

    public void Disable() => Switch(false);

    protected override void OnCreate() => Disable();

    protected override void OnStart() => _animator = Object.FindAbove<Animator>();

    protected override void OnLateUpdate()
    {
        if (!_isOn || _arc == null || _animator == null)
            return;
        float swung = (_animator.ClipTime - SwingStart(_animator.Clip)) / SwingSeconds;
        _arc.IsActive = swung is >= 0 and <= 1;
        if (_arc.IsActive)
            _arc.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Sweep * (0.6f - Ease.Out(swung)));
    }

    static float SwingStart(Clip clip)
    {
        for (int i = 0; i < clip.Events.Count; i++)
        {
            if (clip.Events[i].Name == "Attack")
                return clip.Events[i].Time;
        }
        return float.PositiveInfinity;
    }

    void Switch(bool isOn)
    {
        _isOn = isOn;
        _arc?.IsActive = false;
        for (int i = 0; i < Object.Components.Count; i++)
        {
            if (Object.Components[i] is TrailView trail)
                trail.IsEmitting = isOn;
            else if (Object.Components[i] is ParticleView particles)
                particles.IsEnabled = isOn;
        }
    }
}
