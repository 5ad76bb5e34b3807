namespace Vantor.Model;

/// <summary>Boots of the older model.</summary>
public sealed class Boots(BootsDefinition definition, AffixFlags affixFlags) : Item(Hero.Items.ItemType.Boots, definition, affixFlags);
