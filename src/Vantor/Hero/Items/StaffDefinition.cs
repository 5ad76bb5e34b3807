/*
 * Carries a staff row's damage, range and cooldown, and makes Staff items that read those numbers
 * back through this record instead of copying them.
 */
using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A row of the sheet "item_specs - Staff".</summary>
public sealed record StaffDefinition(
    int MinDamage, int MaxDamage, float AttackRange, float AttackCooldown, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : WeaponDefinition(MinDamage, MaxDamage, AttackRange, AttackCooldown, PowerLevel, Cost, ScrapReward, AffixesSpec)
{
    internal override ItemType Kind => ItemType.Staff;

    internal override Item CreateItem(AffixFlags affixes) => new Staff(this, affixes);
}
