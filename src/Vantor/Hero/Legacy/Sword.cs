namespace Vantor.Hero.Legacy;

/// <summary>A sword of the older model.</summary>
public sealed class Sword(SwordDefinition definition, AffixFlags affixFlags) : Weapon(Items.ItemType.Sword, definition, affixFlags);
