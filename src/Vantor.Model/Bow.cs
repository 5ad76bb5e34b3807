namespace Vantor.Model;

/// <summary>A bow of the older model.</summary>
public sealed class Bow(BowDefinition definition, AffixFlags affixFlags) : Weapon(Hero.Items.ItemType.Bow, definition, affixFlags);
