/*
 * Takes each value from the member of the same name in the Items enum, so a plain cast between the
 * two keeps the flags; the older boots and ring definitions rely on this when they cast
 * OnRingsAndBoots. A changed bit carries over when this is rebuilt, and a removed or renamed
 * member stops the build. A newly added one gives no such warning and has to be entered here by
 * hand.
 */
namespace Vantor.Hero.Legacy;

/// <summary>The affixes of the older item model, bit for bit those of the present one.</summary>
[Flags]
public enum AffixFlags
{
    None = Items.AffixFlags.None,
    CriticalHit = Items.AffixFlags.CriticalHit,
    FirstStrikePoison = Items.AffixFlags.FirstStrikePoison,
    AttackStun = Items.AffixFlags.AttackStun,
    FirstStrikeDamageBonus = Items.AffixFlags.FirstStrikeDamageBonus,
    HealthBonus = Items.AffixFlags.HealthBonus,
    AttackSpeedBonus = Items.AffixFlags.AttackSpeedBonus,
    LightningAttack = Items.AffixFlags.LightningAttack,
    DamageBonus = Items.AffixFlags.DamageBonus,
    HealthPerHit = Items.AffixFlags.HealthPerHit,
    Dodge = Items.AffixFlags.Dodge,
    LightningDefense = Items.AffixFlags.LightningDefense,
    ManaPerHit = Items.AffixFlags.ManaPerHit,
    FirstStrikeAllStun = Items.AffixFlags.FirstStrikeAllStun,
    FirstStrikeAreaDamage = Items.AffixFlags.FirstStrikeAreaDamage,
    SwordDamageBonus = Items.AffixFlags.SwordDamageBonus,
    BowDamageBonus = Items.AffixFlags.BowDamageBonus,
    StaffDamageBonus = Items.AffixFlags.StaffDamageBonus,
    SkillBonusLockpick = Items.AffixFlags.SkillBonusLockpick,
    SkillBonusBash = Items.AffixFlags.SkillBonusBash,
    SkillBonusToxicology = Items.AffixFlags.SkillBonusToxicology,
    LightningSpellBonus = Items.AffixFlags.LightningSpellBonus,
    FireSpellBonus = Items.AffixFlags.FireSpellBonus,
    HealSpellBonus = Items.AffixFlags.HealSpellBonus,
    InvisibilitySpellHealBonus = Items.AffixFlags.InvisibilitySpellHealBonus,
}
