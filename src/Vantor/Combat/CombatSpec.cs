using Vantor.Combat.Masteries;
using Vantor.Combat.Pets;

namespace Vantor.Combat;

/// <summary>What a fighter can do. Times are in seconds, distances in world units.</summary>
/// <param name="BodySize">A radius: attackers reach the fighter that much sooner.</param>
/// <param name="AttackSpeedBonus">A fraction: with 0.25 attacks come a quarter faster.</param>
/// <param name="SpellCooldown">Also delays the next attack.</param>
/// <param name="HealingEffectPercentage">A plain factor on the heal spell: 1 is the full amount.</param>
/// <param name="DodgeChance">In percent.</param>
public sealed record CombatSpec(
    WeaponMastery? WeaponMastery,
    float BodySize,
    int MaxHealth,
    float MoveSpeed,
    float AttackRange,
    float AttackCooldown,
    float AttackSpeedBonus,
    float InitialAttackCooldown,
    int MaxMana,
    float SpellCooldown,
    int MinDamage,
    int MaxDamage,
    float HealingEffectPercentage,
    float DodgeChance,
    AffixFlags AffixFlags,
    AffixesSpec? AffixesSpec,
    bool IsProjectileAttack,
    PetAffix? PetAffix);
