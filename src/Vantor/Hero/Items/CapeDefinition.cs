/*
 * Adds StaffDamageBonus to the affixes common to armor, so that Fit lets it through on a cape, and
 * makes the Cape items.
 */
using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A row of the sheet "item_specs - Cape".</summary>
public sealed record CapeDefinition(int BaseHitPoints, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ArmorDefinition(BaseHitPoints, PowerLevel, Cost, ScrapReward, AffixesSpec, AffixGroups.OnArmor | AffixFlags.StaffDamageBonus)
{
    internal override ItemType Kind => ItemType.Cape;

    internal override Item CreateItem(AffixFlags affixes) => new Cape(this, affixes);
}
