namespace Vantor.Model;

/// <summary>A sword of the older model.</summary>
public sealed class Sword(SwordDefinition definition, AffixFlags affixFlags) : Weapon(Hero.Items.ItemType.Sword, definition, affixFlags);
