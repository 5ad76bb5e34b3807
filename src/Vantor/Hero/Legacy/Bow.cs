namespace Vantor.Hero.Legacy;

/// <summary>A bow of the older model.</summary>
public sealed class Bow(BowDefinition definition, AffixFlags affixFlags) : Weapon(Items.ItemType.Bow, definition, affixFlags);
