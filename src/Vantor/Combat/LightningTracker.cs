using CorvaneCore.FixedPoint;
using Vantor.Combat.Events;
using Vantor.Combat.Masteries;

namespace Vantor.Combat;

/// <summary>A lightning spell's later strike. It falls on the healthiest of a side, even if its caster has left.</summary>
sealed class LightningTracker(Fp32 remainingTicks, LightningMastery mastery, TargetType targetType, Action<SpellEffect>? onSpellEffect)
{
    /// <summary>True while it is still waiting.</summary>
    public bool TryTick(CombatEntity[] players, CombatEntity[] monsters)
    {
        remainingTicks -= 1;
        if (remainingTicks > 0)
            return true;

        if ((targetType == TargetType.Monster ? monsters : players).MaxBy(fighter => fighter.Health) is { IsAlive: true } struck)
        {
            struck.Hurt(mastery.ExtraLightningDamage, HealthChangeSource.LightningSpellDamage);
            onSpellEffect?.Invoke(new(mastery, struck.Position.ToVector2(), IsManual: false));
        }
        return false;
    }
}
