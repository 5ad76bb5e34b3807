using CorvaneCore.FixedPoint;
using Vantor.Combat.Events;
using Vantor.Combat.Masteries;

namespace Vantor.Combat;

/// <summary>A lightning spell's later strike. It falls on the healthiest of a side, even if its caster has left.</summary>
public sealed class LightningTracker(Fp32 remainingTicks, LightningMastery mastery, TargetType targetType, Action<SpellEffect>? onSpellEffect)
    : Tracker(remainingTicks)
{
    protected override bool OnTickFinished(CombatEntity[] players, CombatEntity[] monsters)
    {
        if ((targetType == TargetType.Monster ? monsters : players).MaxBy(fighter => fighter.Health) is { IsAlive: true } struck)
        {
            struck.Hurt(mastery.ExtraLightningDamage, HealthChangeSource.LightningSpellDamage);
            onSpellEffect?.Invoke(new(mastery, struck.Position.ToVector2(), IsManual: false));
        }
        return false;
    }
}
