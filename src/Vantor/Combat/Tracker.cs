using CorvaneCore.FixedPoint;

namespace Vantor.Combat;

/// <summary>Something that happens some ticks after it was caused. The fight isn't over while one is waiting.</summary>
public abstract class Tracker(Fp32 remainingTicks)
{
    public Fp32 RemainingTicks { get; private set; } = remainingTicks;

    /// <summary>True while it stays in the fight.</summary>
    public bool TryTick(CombatEntity[] players, CombatEntity[] monsters) => (RemainingTicks -= 1) > 0 || OnTickFinished(players, monsters);

    /// <summary>Takes effect; true to be called again in the next tick.</summary>
    protected abstract bool OnTickFinished(CombatEntity[] players, CombatEntity[] monsters);
}
