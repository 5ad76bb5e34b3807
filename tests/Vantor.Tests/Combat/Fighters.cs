/*
 * Builds the fighters, fights and tick arguments that the simulation tests share. A test makes its
 * fighters with Player and Monster, joins them with Fight, attaches Watch or WatchAttacks before
 * the ticks it wants to see, and then steps with Run or TryTick. Specs are varied with "with"
 * expressions, so the shared ones stay as they are.
 */
using CorvaneCore.Random;
using Vantor.Combat;
using Vantor.Combat.Events;
using Vantor.Combat.Masteries;
using Vantor.Combat.Pets;
using Vantor.Combat.Replay;

namespace Vantor.Tests.Combat;

/// <summary>Fighters with round numbers, and ways to let them fight.</summary>
static class Fighters
{
    /// <summary>Strikes at once, then every second, for 10 points, and reaches everybody.</summary>
    public static readonly CombatSpec Plain = new(
        WeaponMastery: null, BodySize: 0.5f, MaxHealth: 1000, MoveSpeed: 2, AttackRange: 20, AttackCooldown: 1, AttackSpeedBonus: 0,
        InitialAttackCooldown: 0, MaxMana: 10, SpellCooldown: 1, MinDamage: 10, MaxDamage: 10, HealingEffectPercentage: 1, DodgeChance: 0,
        AffixFlags.None, AffixesSpec: null, IsProjectileAttack: false, PetAffix: null);

    /// <summary>Never gets round to attacking.</summary>
    public static readonly CombatSpec Peaceful = Plain with { InitialAttackCooldown = 3000 };

    public static CombatEntity Player(CombatSpec? spec = null, int health = 1000, int mana = 10) =>
        new(new(spec ?? Plain, health, mana, Vector2.Zero, TargetType.Monster, Taunting: false));

    /// <summary>
    /// Monsters are Peaceful unless told otherwise, so a test that wants blows from them must pass
    /// a spec such as Plain.
    /// </summary>
    public static CombatEntity Monster(float x = 1, float y = 0, int health = 1000, CombatSpec? spec = null) =>
        new(new(spec ?? Peaceful, health, Mana: 0, new(x, y), TargetType.Player, Taunting: false));

    /// <summary>
    /// Ten ticks make a second, so a cooldown of 1 is 10 ticks and the 3000 of Peaceful is 30000.
    /// The random seed is fixed at 1.
    /// </summary>
    public static Simulation Fight(CombatEntity hero, params CombatEntity[] monsters) => new(10, [hero], monsters, false, new CorvaneRandomSpec(1));

    public static TickArguments Cast(SpellMastery spell) => new(false, spell, null);

    public static TickArguments Send(PetAction action, bool isLastUsage = false) => new(false, null, new(action, isLastUsage));

    public static void Run(this Simulation fight, int ticks)
    {
        for (int i = 0; i < ticks; i++)
            fight.TryTick(TickArguments.None);
    }

    /// <summary>Fills with the fighter's health changes, each with the number of its tick.</summary>
    public static List<(int Tick, HealthChange Change)> Watch(this Simulation fight, CombatEntity fighter)
    {
        List<(int, HealthChange)> changes = [];
        // The handler runs inside a tick, before ElapsedTicks has counted it, so 1 is added and
        // the first tick is number 1. The assignment replaces an earlier handler, so a second
        // Watch on the same fighter silences the first.
        fighter.OnHealthChange = change => changes.Add((fight.ElapsedTicks + 1, change));
        return changes;
    }

    public static List<AttackReport> WatchAttacks(this CombatEntity fighter)
    {
        List<AttackReport> attacks = [];
        fighter.OnAttack = attacks.Add;
        return attacks;
    }
}
