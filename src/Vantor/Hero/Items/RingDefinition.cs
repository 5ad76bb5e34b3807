/*
 * Ties a ring row to the Ring class; the row holds no combat numbers, so a ring's base value stays
 * 0.
 */
using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A row of the sheet "item_specs - Ring".</summary>
public sealed record RingDefinition(int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ItemDefinition(PowerLevel, Cost, ScrapReward, AffixesSpec, AffixGroups.OnRingsAndBoots)
{
    internal override ItemType Kind => ItemType.Ring;

    internal override Item CreateItem(AffixFlags affixes) => new Ring(this, affixes);
}
