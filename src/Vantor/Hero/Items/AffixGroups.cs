/*
 * Names pools of affixes as bit masks, so that AffixRoller can intersect, exclude and count them
 * with bit operations.
 */
using Vantor.Combat;
using static Vantor.Combat.AffixFlags;

namespace Vantor.Hero.Items;

/// <summary>The sets of affixes that the kinds of items roll from.</summary>
static class AffixGroups
{
    /// <summary>
    /// An item may carry one of these at most: AffixRoller draws again when a set has two.
    /// </summary>
    public const AffixFlags WeaponBonuses = SwordDamageBonus | BowDamageBonus | StaffDamageBonus;
    public const AffixFlags Skills = SkillBonusLockpick | SkillBonusBash | SkillBonusToxicology;

    public const AffixFlags OnWeapons =
        CriticalHit | FirstStrikePoison | AttackStun | FirstStrikeDamageBonus | HealthBonus | AttackSpeedBonus | LightningAttack;

    public const AffixFlags OnArmor = HealthPerHit | Dodge | LightningDefense | ManaPerHit | FirstStrikeAllStun | FirstStrikeAreaDamage;
    public const AffixFlags OnRingsAndBoots = HealthBonus | Dodge | WeaponBonuses | Skills;
}
