/*
 * Adds SwordDamageBonus to the affixes common to armor, so that Fit lets it through on a plate,
 * and makes the Plate items.
 */
using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A row of the sheet "item_specs - Plate".</summary>
public sealed record PlateDefinition(int BaseHitPoints, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ArmorDefinition(BaseHitPoints, PowerLevel, Cost, ScrapReward, AffixesSpec, AffixGroups.OnArmor | AffixFlags.SwordDamageBonus)
{
    internal override ItemType Kind => ItemType.Plate;

    internal override Item CreateItem(AffixFlags affixes) => new Plate(this, affixes);
}
