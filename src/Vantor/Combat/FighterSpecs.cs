using Vantor.Combat.Pets;
using Vantor.GameData;

namespace Vantor.Combat;

/// <summary>How enemies and the tiger enter a fight. The hero's values come from his equipment.</summary>
public static class FighterSpecs
{
    /// <summary>No weapon cycle, no magic, no affixes.</summary>
    static readonly CombatSpec Beast = new(
        WeaponMastery: null, BodySize: 0.5f, MaxHealth: 0, MoveSpeed: 2, AttackRange: 0, AttackCooldown: 0, AttackSpeedBonus: 0,
        InitialAttackCooldown: 0.5f, MaxMana: 0, SpellCooldown: 0, MinDamage: 0, MaxDamage: 0, HealingEffectPercentage: 1, DodgeChance: 0,
        AffixFlags.None, AffixesSpec: null, IsProjectileAttack: false, PetAffix: null);

    /// <param name="random">Decides when it first attacks, so that a group doesn't strike all in one tick.</param>
    public static CombatEntitySpec Enemy(EnemyRecord enemy, int health, Vector2 position, Random random)
    {
        CombatSpec spec = Beast with
        {
            BodySize = enemy.BodySize,
            MaxHealth = enemy.HealthMax,
            MoveSpeed = enemy.MovementSpeed,
            AttackRange = enemy.AttackRange,
            AttackCooldown = enemy.AttackCooldown,
            InitialAttackCooldown = random.NextSingle() * enemy.MaxInitialAttackCooldown,
            MinDamage = enemy.DamageMin,
            MaxDamage = enemy.DamageMax,
            IsProjectileAttack = enemy.IsProjectileAttack,
        };
        return new(spec, health, Mana: 0, position, TargetType.Player, Taunting: false);
    }

    /// <summary>Its mana has no end, because it casts its share of the hero's heals itself.</summary>
    public static CombatEntitySpec Tiger(TigerPetAction tiger, int health, Vector2 position)
    {
        CombatSpec spec = Beast with
        {
            MaxHealth = health,
            AttackRange = tiger.AttackRange,
            AttackCooldown = tiger.AttackCooldown,
            MinDamage = tiger.MinDamage,
            MaxDamage = tiger.MaxDamage,
            HealingEffectPercentage = tiger.HealingEffectPercentage,
        };
        return new(spec, health, Mana: int.MaxValue, position, TargetType.Monster, Taunting: true);
    }
}
