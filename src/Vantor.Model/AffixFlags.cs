/*
 * Names the affixes for the older items by taking each value from the enum of the same name in
 * Combat. Because the bits agree, Item can cast its flags to the Combat type to get a rarity or a
 * name, and the definitions can cast the groups in AffixGroups the other way. A member given a
 * number of its own here would break those casts without a compile error. Values combine with |,
 * as CapeDefinition does to add StaffDamageBonus to the armor group.
 */
namespace Vantor.Model;

/// <summary>The affixes of the older item model, bit for bit those of the present one.</summary>
[Flags]
public enum AffixFlags
{
    None = Combat.AffixFlags.None,
    CriticalHit = Combat.AffixFlags.CriticalHit,
    FirstStrikePoison = Combat.AffixFlags.FirstStrikePoison,
    AttackStun = Combat.AffixFlags.AttackStun,
    FirstStrikeDamageBonus = Combat.AffixFlags.FirstStrikeDamageBonus,
    HealthBonus = Combat.AffixFlags.HealthBonus,
    AttackSpeedBonus = Combat.AffixFlags.AttackSpeedBonus,
    LightningAttack = Combat.AffixFlags.LightningAttack,
    DamageBonus = Combat.AffixFlags.DamageBonus,
    HealthPerHit = Combat.AffixFlags.HealthPerHit,
    Dodge = Combat.AffixFlags.Dodge,
    LightningDefense = Combat.AffixFlags.LightningDefense,
    ManaPerHit = Combat.AffixFlags.ManaPerHit,
    FirstStrikeAllStun = Combat.AffixFlags.FirstStrikeAllStun,
    FirstStrikeAreaDamage = Combat.AffixFlags.FirstStrikeAreaDamage,
    SwordDamageBonus = Combat.AffixFlags.SwordDamageBonus,
    BowDamageBonus = Combat.AffixFlags.BowDamageBonus,
    StaffDamageBonus = Combat.AffixFlags.StaffDamageBonus,
    SkillBonusLockpick = Combat.AffixFlags.SkillBonusLockpick,
    SkillBonusBash = Combat.AffixFlags.SkillBonusBash,
    SkillBonusToxicology = Combat.AffixFlags.SkillBonusToxicology,
    LightningSpellBonus = Combat.AffixFlags.LightningSpellBonus,
    FireSpellBonus = Combat.AffixFlags.FireSpellBonus,
    HealSpellBonus = Combat.AffixFlags.HealSpellBonus,
    InvisibilitySpellHealBonus = Combat.AffixFlags.InvisibilitySpellHealBonus,
}
