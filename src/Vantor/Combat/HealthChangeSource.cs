/*
 * Names the cause of a health change; HealthChangeSourceExtensions counts a new member as damage
 * unless IsDamage lists it among the heals.
 */
namespace Vantor.Combat;

/// <summary>What hurt or healed a fighter.</summary>
public enum HealthChangeSource
{
    WeaponDamage,
    FirstStrikeWeaponDamage,
    WeaponAreaDamage,
    CriticalWeaponDamage,
    PoisonWeaponDamage,
    LightningWeaponDamage,
    FireSpellDamageOverTime,
    FireballSpellDamage,
    LightningSpellDamage,
    SpellHeal,
    PetPassiveDamage,
    PetActiveDamage,
    PetPassiveHeal,
    WeaponHeal,
}
