using Vantor.Combat;
using Vantor.GameData;

namespace Vantor.Hero.Items;

/// <summary>A piece of equipment that somebody owns. All about it follows from its definition and its affixes, and never changes.</summary>
public abstract class Item
{
    private protected Item(ItemDefinition definition, AffixFlags affixFlags, float baseValue = 0)
    {
        (Definition, AffixFlags, BaseValue) = (definition, affixFlags, baseValue);
        SpriteName = Kind.SpriteName(Rarity);
    }

    public ItemDefinition Definition { get; }
    public AffixFlags AffixFlags { get; }

    /// <summary>What items of one slot are compared by: a weapon's damage per second, an armor's hit points, else 0.</summary>
    public float BaseValue { get; }

    /// <summary>The name under which the content lists the item's picture.</summary>
    public string SpriteName { get; }

    public ItemType Kind => Definition.Kind;

    public Rarity Rarity => Kind.RarityWith(AffixFlags);

    public string GetName() => Kind.Name(Definition.PowerLevel, AffixFlags);

    public override string ToString() => $"{Kind} of level {Definition.PowerLevel} ({AffixFlags})";
}
