/*
 * Adds BowDamageBonus to the affixes common to armor, so that Fit lets it through on a vest, and
 * makes the Vest items.
 */
using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A row of the sheet "item_specs - Vest".</summary>
public sealed record VestDefinition(int BaseHitPoints, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ArmorDefinition(BaseHitPoints, PowerLevel, Cost, ScrapReward, AffixesSpec, AffixGroups.OnArmor | AffixFlags.BowDamageBonus)
{
    internal override ItemType Kind => ItemType.Vest;

    internal override Item CreateItem(AffixFlags affixes) => new Vest(this, affixes);
}
