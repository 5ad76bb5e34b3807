/*
 * Hands the base hit points to Item as its BaseValue, so both properties hold the same number.
 */
using Vantor.Hero.Items;

namespace Vantor.Model;

/// <summary>An armor of the older model.</summary>
public abstract class Armor(ItemType kind, ArmorDefinition definition, AffixFlags affixFlags)
    : Item(kind, definition, affixFlags, definition.BaseHitPoints)
{
    public int BaseHitPoints { get; } = definition.BaseHitPoints;
}
