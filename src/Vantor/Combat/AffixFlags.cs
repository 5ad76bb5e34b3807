/*
 * Gives affixes one bit apiece, so that one number holds a whole set: CriticalHit with AttackStun
 * is 1 + 4 = 5. CombatEntity tests a bit with Has. Moving a bit would change what saved numbers
 * mean.
 */
namespace Vantor.Combat;

/// <summary>The affixes that an item carries. Saves hold these bits.</summary>
[Flags]
public enum AffixFlags
{
    None = 0,
    CriticalHit = 1 << 0,
    FirstStrikePoison = 1 << 1,
    AttackStun = 1 << 2,
    FirstStrikeDamageBonus = 1 << 3,
    HealthBonus = 1 << 4,
    AttackSpeedBonus = 1 << 5,
    LightningAttack = 1 << 6,
    DamageBonus = 1 << 7,
    HealthPerHit = 1 << 8,
    Dodge = 1 << 9,
    LightningDefense = 1 << 10,
    ManaPerHit = 1 << 11,
    FirstStrikeAllStun = 1 << 12,
    FirstStrikeAreaDamage = 1 << 13,
    SwordDamageBonus = 1 << 14,
    BowDamageBonus = 1 << 15,
    StaffDamageBonus = 1 << 16,
    SkillBonusLockpick = 1 << 17,
    SkillBonusBash = 1 << 18,
    SkillBonusToxicology = 1 << 19,
    LightningSpellBonus = 1 << 20,
    FireSpellBonus = 1 << 21,
    HealSpellBonus = 1 << 22,
    InvisibilitySpellHealBonus = 1 << 23,
}
