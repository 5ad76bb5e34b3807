/*
 * Carries out one weapon attack. TryTick calls Attack when the target is within reach and the
 * cooldown has run out. Attack builds a Blow from the mastery step, then the first strike, then
 * the other affixes; if the target doesn't dodge, Land turns it into damage for each victim and
 * Splash spreads the area damage. Blow is a struct, so the helpers that change it must take it by
 * ref.
 */
using CorvaneCore.FixedPoint;
using CorvaneCore.Logging;
using CorvaneCore.SystemExtensions;
using Vantor.Combat.Events;
using Vantor.Combat.Masteries;

namespace Vantor.Combat;

partial class CombatEntity
{
    Fp32 _attackCooldownTicks;
    /// <summary>
    /// Counts strikes at the current target, dodged ones included. Choosing a new target sets it
    /// back to 0.
    /// </summary>
    int _strikeCounter;

    public void InitializeAttackCooldown(float ticksPerSecond) => _attackCooldownTicks = Fp32.FromFloat(Stats.InitialAttackCooldown * ticksPerSecond);

    void Attack(CombatEntity target, Fp32 petSpeedBonus, in Turn turn)
    {
        // Adding keeps the rest from the last countdown: -0.4 plus 10 ticks makes 9.6.
        _attackCooldownTicks += turn.Ticks(Stats.AttackCooldown);
        var blow = new Blow(target);
        if (Stats.WeaponMastery is { } mastery)
            AddMasteryStep(ref blow, mastery, turn);
        AddFirstStrike(ref blow, turn);
        AddAffixes(ref blow, turn);

        // The roll comes before the switch, so it is drawn either way. A dodge returns before the
        // speed bonuses below, so the attacker waits the full cooldown.
        if (turn.Roll(target.Stats.DodgeChance) || target.Switches.IsDodgeEnabled)
        {
            turn.Logger?.LogTrace("attack is dodged");
            Report([new(target, 0)], blow with { AreaDamage = 0, AreaTargets = [] });
            return;
        }

        target.StrikeBack(this, turn);
        var hits = new Hit[1 + blow.ExtraTargets.Length];
        for (int i = 0; i < hits.Length; i++)
            hits[i] = Land(ref blow, i == 0 ? target : blow.ExtraTargets[i - 1], turn);

        // Speed shortens the wait by division: 30 ticks with bonuses of 0.2 and 0.3 become 30 /
        // 1.5 = 20.
        _attackCooldownTicks /= 1 + petSpeedBonus + Fp32.FromFloat(Stats.AttackSpeedBonus);
        // Only a surviving target earns the strike's reduction; with 0.25, 20 ticks become 15.
        // After a kill the next tick picks a new target.
        if (target.IsAlive)
            _attackCooldownTicks -= blow.Strike.CooldownReduction * _attackCooldownTicks;
        else
            ResetTarget();
        turn.Logger?.LogTrace($"attack cooldown is {_attackCooldownTicks} ticks");
        Report(hits, blow);
    }

    void AddMasteryStep(ref Blow blow, WeaponMastery mastery, in Turn turn)
    {
        // Steps run from 0 to Level - 1 and start over: level 3 gives 0, 1, 2, 0. Level must not
        // be 0.
        blow.MasteryStep = _strikeCounter++ % mastery.Level;
        if (mastery.StrikeAt(blow.MasteryStep) is not { } strike)
        {
            turn.Logger?.LogError($"No effect for {mastery.WeaponName} masteryStep {blow.MasteryStep}");
            return;
        }

        blow.Strike = strike;
        blow.Multiplier += strike.ExtraDamage;
        // Stun and mana take effect here, ahead of the dodge roll.
        if (strike.StunSeconds is { } seconds)
            blow.Target.Stun(turn.Ticks(seconds));
        if (strike.ExtraShots > 0)
            blow.ExtraTargets = PickVolley(blow.Target, strike.ExtraShots, turn.Enemies);
        if (strike.AreaShare > 0)
            blow.AreaTargets = Bystanders(blow.Target, turn.Enemies);
        if (strike.Mana > 0)
            ChangeMana(strike.Mana);
    }

    Hit Land(ref Blow blow, CombatEntity victim, in Turn turn)
    {
        // The bonus is added after multiplying: a draw of 10 with multiplier 1.5 and bonus 4 gives
        // 19. Extra targets get draws of their own.
        int damage = (turn.Between(Stats.MinDamage, Stats.MaxDamage) * blow.Multiplier + blow.DamageBonus).Round().ToInt();
        // Splash gets the damage before the development switches bend it.
        if (victim == blow.Target && blow.AreaTargets.Length > 0)
            Splash(ref blow, damage, turn);

        damage = Switches.BendDamage(damage, defender: blow.Target.Switches);
        victim.Hurt(damage, blow.Source);
        turn.Logger?.LogTrace($"attacks for {damage} damage {DescribeStep(blow)}, target health is {victim.Health}");
        return new(victim, damage);
    }

    void Splash(ref Blow blow, int damage, in Turn turn)
    {
        // Adds the mastery's share to the affix's flat amount: 5 plus a quarter of 20 makes 10.
        blow.AreaDamage += (damage * blow.Strike.AreaShare).Round().ToInt();
        foreach (CombatEntity victim in blow.AreaTargets)
        {
            victim.Hurt(blow.AreaDamage, HealthChangeSource.WeaponAreaDamage);
            turn.Logger?.LogTrace($"attacks for {blow.AreaDamage} area damage {DescribeStep(blow)}, target health is {victim.Health}");
        }
    }

    /// <summary>
    /// Reports the cooldown as it stands, so a landed attack must finish adjusting it first.
    /// </summary>
    void Report(Hit[] hits, in Blow blow) => OnAttack?.Invoke(
        new(hits, blow.Source, Stats.IsProjectileAttack, blow.MasteryStep, _attackCooldownTicks.ToFloat(), blow.AreaDamage, blow.AreaTargets));

    string DescribeStep(in Blow blow) => Stats.WeaponMastery is { } mastery ? $"(mastery step {blow.MasteryStep + 1}/{mastery.Level})" : "";

    /// <summary>Picks from the shared generator, not the fight's. The target takes the shots that find nobody else.</summary>
    static CombatEntity[] PickVolley(CombatEntity target, int shots, CombatEntity[] enemies) =>
        [.. Bystanders(target, enemies).RandomPick(shots).Concat(Enumerable.Repeat(target, shots)).Take(shots)];

    static CombatEntity[] Bystanders(CombatEntity target, CombatEntity[] enemies) =>
        Array.FindAll(enemies, enemy => enemy.IsAlive && enemy != target);

    /// <summary>An attack while mastery and affixes are still adding to it.</summary>
    struct Blow(CombatEntity target)
    {
        public readonly CombatEntity Target = target;
        public CombatEntity[] ExtraTargets = [];
        public CombatEntity[] AreaTargets = [];
        public HealthChangeSource Source = HealthChangeSource.WeaponDamage;
        public Fp32 Multiplier = Fp32.One;
        public Strike Strike;
        public int MasteryStep;
        public int DamageBonus;
        public int AreaDamage;
    }
}
