using CorvaneCore.Random;

namespace Vantor.Gameplay.Props;

/// <summary>Keeps a background figure busy: now and then it fires one of two triggers of the animator on its object or below it.</summary>
public sealed class SwitchAnimStatesRandomly : Component
{
    Animator? _animator;
    float _coolDown = -1;

    public string Trigger01 { get; set; } = "Action1";
    public string Trigger02 { get; set; } = "Action2";
    public float ChanceToTrigger { get; set; } = 1;

    /// <summary>The chance that the trigger is the first.</summary>
    public float RandomBetweenTriggers { get; set; } = 0.5f;

    public float TimeBetweenTriggers { get; set; } = 0.5f;

    protected override void OnStart() => _animator = Object.Find<Animator>();

    protected override void OnUpdate()
    {
        if (_coolDown >= 0)
        {
            _coolDown -= Time.Delta;
            return;
        }
        if (StaticRandom.Shared.NextSingle() < ChanceToTrigger)
            _animator?.Trigger(StaticRandom.Shared.NextSingle() <= RandomBetweenTriggers ? Trigger01 : Trigger02);
        _coolDown = TimeBetweenTriggers;
    }
}
