using CorvaneCore.FixedPoint;

namespace Vantor.Combat;

/// <summary>A poison or a burn: a total that is dealt in whole points over some ticks.</summary>
struct DamageOverTime
{
    int _remainingDamage;
    Fp32 _remainder;

    public Fp32 RemainingTicks { get; private set; }

    public readonly bool IsRunning => RemainingTicks > 0;

    public void Add(int damage, Fp32 ticks)
    {
        _remainingDamage += damage;
        RemainingTicks += ticks;
    }

    /// <summary>Passes one tick and returns the whole points that have built up.</summary>
    public int Tick()
    {
        _remainder += _remainingDamage / RemainingTicks;
        RemainingTicks -= 1;
        int dealt = int.Max(0, _remainder.ToInt());
        _remainder -= dealt;
        _remainingDamage -= dealt;
        return dealt;
    }
}
