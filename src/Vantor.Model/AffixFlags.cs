namespace Vantor.Model;

/// <summary>The affixes of the older item model, bit for bit those of the present one.</summary>
[Flags]
public enum AffixFlags
{
    None = Hero.Items.AffixFlags.None,
    CriticalHit = Hero.Items.AffixFlags.CriticalHit,
    FirstStrikePoison = Hero.Items.AffixFlags.FirstStrikePoison,
    AttackStun = Hero.Items.AffixFlags.AttackStun,
    FirstStrikeDamageBonus = Hero.Items.AffixFlags.FirstStrikeDamageBonus,
    HealthBonus = Hero.Items.AffixFlags.HealthBonus,
    AttackSpeedBonus = Hero.Items.AffixFlags.AttackSpeedBonus,
    LightningAttack = Hero.Items.AffixFlags.LightningAttack,
    DamageBonus = Hero.Items.AffixFlags.DamageBonus,
    HealthPerHit = Hero.Items.AffixFlags.HealthPerHit,
    Dodge = Hero.Items.AffixFlags.Dodge,
    LightningDefense = Hero.Items.AffixFlags.LightningDefense,
    ManaPerHit = Hero.Items.AffixFlags.ManaPerHit,
    FirstStrikeAllStun = Hero.Items.AffixFlags.FirstStrikeAllStun,
    FirstStrikeAreaDamage = Hero.Items.AffixFlags.FirstStrikeAreaDamage,
    SwordDamageBonus = Hero.Items.AffixFlags.SwordDamageBonus,
    BowDamageBonus = Hero.Items.AffixFlags.BowDamageBonus,
    StaffDamageBonus = Hero.Items.AffixFlags.StaffDamageBonus,
    SkillBonusLockpick = Hero.Items.AffixFlags.SkillBonusLockpick,
    SkillBonusBash = Hero.Items.AffixFlags.SkillBonusBash,
    SkillBonusToxicology = Hero.Items.AffixFlags.SkillBonusToxicology,
    LightningSpellBonus = Hero.Items.AffixFlags.LightningSpellBonus,
    FireSpellBonus = Hero.Items.AffixFlags.FireSpellBonus,
    HealSpellBonus = Hero.Items.AffixFlags.HealSpellBonus,
    InvisibilitySpellHealBonus = Hero.Items.AffixFlags.InvisibilitySpellHealBonus,
}
