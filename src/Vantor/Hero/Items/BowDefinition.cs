/*
 * Carries a bow row's damage, range and cooldown, from which the Weapon constructor derives the
 * base value of each Bow that CreateItem makes.
 */
using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A row of the sheet "item_specs - Bow".</summary>
public sealed record BowDefinition(
    int MinDamage, int MaxDamage, float AttackRange, float AttackCooldown, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : WeaponDefinition(MinDamage, MaxDamage, AttackRange, AttackCooldown, PowerLevel, Cost, ScrapReward, AffixesSpec)
{
    internal override ItemType Kind => ItemType.Bow;

    internal override Item CreateItem(AffixFlags affixes) => new Bow(this, affixes);
}
