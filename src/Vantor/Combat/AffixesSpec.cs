/*
 * Holds the per-fighter numbers that CombatEntity looks up when an affix triggers. Null is fine
 * for an affix whose flag isn't set; for an active one, Amount throws when the number it asks for
 * is null. Some affixes keep their other half in AffixConstants: AttackStunChance stands here and
 * the stun's 3 seconds there, while LightningAttackDamage stands here and its 20 percent chance
 * there.
 */
namespace Vantor.Combat;

/// <summary>The numbers behind a fighter's affixes: chances in percent, amounts in points. Every active affix needs its number.</summary>
public class AffixesSpec
{
    public float? CriticalHitChance { get; set; }
    public int? FirstStrikePoisonDamage { get; set; }
    public float? AttackStunChance { get; set; }
    public int? FirstStrikeDamageBonus { get; set; }
    public int? HealthBonus { get; set; }
    public float? AttackSpeedBonus { get; set; }
    public int? LightningAttackDamage { get; set; }
    public int? DamageBonus { get; set; }
    public int? HealthPerHit { get; set; }
    public float? DodgeChance { get; set; }
    public int? LightningDefenseDamage { get; set; }
    public float? ManaPerHitChance { get; set; }
    public float? FirstStrikeAllStunChance { get; set; }
    public int? FirstStrikeAreaDamage { get; set; }
    public int? SwordDamageBonus { get; set; }
    public int? BowDamageBonus { get; set; }
    public int? StaffDamageBonus { get; set; }
    public int? SkillBonusBash { get; set; }
    public int? SkillBonusLockpick { get; set; }
    public int? SkillBonusToxicology { get; set; }
    public int? LightningSpellBonus { get; set; }
    public int? FireSpellBonus { get; set; }
    public int? HealSpellBonus { get; set; }
    public int? InvisibilitySpellHealBonus { get; set; }
}
