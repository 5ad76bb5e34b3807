/*
 * Ties a boots row to the Boots class and hands the base record the affixes shared with rings as
 * the possible ones.
 */
using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A row of the sheet "item_specs - Boots".</summary>
public sealed record BootsDefinition(int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ItemDefinition(PowerLevel, Cost, ScrapReward, AffixesSpec, AffixGroups.OnRingsAndBoots)
{
    internal override ItemType Kind => ItemType.Boots;

    internal override Item CreateItem(AffixFlags affixes) => new Boots(this, affixes);
}
