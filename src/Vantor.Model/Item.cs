using Vantor.GameData;
using Vantor.Hero.Items;

namespace Vantor.Model;

/// <summary>An item of the older model. Its rarity, name and picture follow the rules of the present one.</summary>
public abstract class Item
{
    private protected Item(ItemType kind, ItemDefinition definition, AffixFlags affixFlags, float baseValue = 0) =>
        (Kind, Definition, AffixFlags, BaseValue) = (kind, definition, affixFlags, baseValue);

    public ItemDefinition Definition { get; }
    public AffixFlags AffixFlags { get; }
    public float BaseValue { get; }
    public Rarity Rarity => Kind.RarityWith((Combat.AffixFlags)AffixFlags);
    public string SpriteName => Kind.SpriteName(Rarity);

    private protected ItemType Kind { get; }

    public string GetName() => Kind.Name(Definition.PowerLevel, (Combat.AffixFlags)AffixFlags);
}
