/*
 * Casts the spell that the player ordered. TryTick calls SpendsTickOnSpell right after choosing a
 * target; when it returns true the tick ends there, without pet, attack, poison, fire, stun or
 * countdowns. TryPayFor checks and charges before Cast applies the effect, and CoolDownSpell runs
 * at the end of ticks that get that far.
 */
using CorvaneCore.FixedPoint;
using CorvaneCore.Logging;
using Vantor.Combat.Masteries;

namespace Vantor.Combat;

partial class CombatEntity
{
    Fp32 _spellCooldownTicks;

    /// <summary>Casts what the player asked for, if it can be cast; true when that leaves no time for anything else.</summary>
    bool SpendsTickOnSpell(in Turn turn)
    {
        // Even a heal needs a target.
        if (turn.Orders.SpellMastery is not { } spell || _target is null)
            return false;

        // Payment comes first: a heal that rounds to 0 has cost its mana, yet leaves the tick free
        // unless the turn is one-shot.
        bool tookEffect = TryPayFor(spell, turn) && Cast(spell, _target, turn);
        return tookEffect || turn.IsOneShot;
    }

    bool TryPayFor(SpellMastery spell, in Turn turn)
    {
        if (_spellCooldownTicks > 0)
        {
            turn.Logger?.LogTrace($"cannot cast {spell.Name}: in cooldown for {_spellCooldownTicks} ticks");
            return false;
        }

        int cost = Switches.ManaCostOf(spell);
        if (Mana < cost)
        {
            turn.Logger?.LogDebug($"cannot cast {spell.Name}: not enough mana");
            return false;
        }

        ChangeMana(-cost);
        // A spell holds up the next weapon attack as well, on top of any wait already running.
        _attackCooldownTicks += turn.Ticks(Stats.SpellCooldown);
        _spellCooldownTicks += turn.Ticks(Stats.SpellCooldown);
        return true;
    }

    bool Cast(SpellMastery spell, CombatEntity target, in Turn turn)
    {
        switch (spell)
        {
            case FireballMastery fireball:
                CastFireball(fireball, turn);
                return true;
            case LightningMastery lightning:
                CastLightning(lightning, target, turn);
                return true;
            default:
                return spell is HealMastery heal && TryHeal(heal);
        }
    }

    void CastFireball(FireballMastery spell, in Turn turn)
    {
        foreach (CombatEntity enemy in turn.Enemies)
        {
            enemy.Hurt(spell.Damage, HealthChangeSource.FireballSpellDamage);
            // Without damage over time, no fire is started.
            if (spell.DotDamage > 0)
                enemy._fire.Add(spell.DotDamage, turn.Ticks(spell.DotDuration));
        }
        // The target was picked from these enemies, so there is at least one and CentreOf doesn't
        // divide by 0.
        OnSpellEffect?.Invoke(new(spell, CentreOf(turn.Enemies).ToVector2(), IsManual: true));
    }

    /// <summary>Strikes the last enemy who is healthier than the target, who needn't be the healthiest.</summary>
    void CastLightning(LightningMastery spell, CombatEntity target, in Turn turn)
    {
        // With the target at 50 and others at 80 and then 60, the one at 60 is struck.
        CombatEntity struck = Array.FindLast(turn.Enemies, enemy => enemy.Health > target.Health) ?? target;
        struck.Hurt(spell.Damage, HealthChangeSource.LightningSpellDamage);
        OnSpellEffect?.Invoke(new(spell, struck.Position.ToVector2(), IsManual: true));
        // The first bolt has struck already. Delays of 0 or less add no tracker.
        foreach (float delay in spell.ExtraLightningDelays.Where(delay => delay > 0))
            AddTrackerCallback?.Invoke(new LightningTracker(turn.Ticks(delay), spell, TargetType, OnSpellEffect));
    }

    bool TryHeal(HealMastery spell)
    {
        // The factor is a share despite its name: 40 times 1.2 heals 48.
        int amount = (spell.HealAmount * Fp32.FromFloat(Stats.HealingEffectPercentage)).Round().ToInt();
        if (amount == 0)
            return false;

        ChangeHealth(amount, HealthChangeSource.SpellHeal);
        OnSpellEffect?.Invoke(new(spell, Position.ToVector2(), IsManual: true));
        return true;
    }

    void CoolDownSpell(in Turn turn)
    {
        CountDown(ref _spellCooldownTicks);
        // A spell cooldown of 0 would make ShareLeft divide by 0.
        OnSpellCooldownProgress?.Invoke(Stats.SpellCooldown > 0 ? ShareLeft(_spellCooldownTicks, turn.Ticks(Stats.SpellCooldown)) : 0);
    }

    /// <summary>
    /// A rest below 0 counts as finished; 3 of 12 ticks give 0.25.
    /// </summary>
    static Fp32 ShareLeft(Fp32 ticks, Fp32 fullTicks) => ticks > 0 ? ticks / fullTicks : 0;
}
