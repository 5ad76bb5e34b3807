namespace Vantor.Hero.Legacy;

/// <summary>Boots of the older model.</summary>
public sealed class Boots(BootsDefinition definition, AffixFlags affixFlags) : Item(Items.ItemType.Boots, definition, affixFlags);
