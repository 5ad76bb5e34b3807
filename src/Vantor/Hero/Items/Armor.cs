using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>What the hero wears on the body. It adds to the hero's health.</summary>
public abstract class Armor : Item
{
    private protected Armor(ArmorDefinition definition, AffixFlags affixFlags) : base(definition, affixFlags, definition.BaseHitPoints) =>
        BaseHitPoints = definition.BaseHitPoints;

    public int BaseHitPoints { get; }
}
