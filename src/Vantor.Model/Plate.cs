namespace Vantor.Model;

/// <summary>A plate of the older model.</summary>
public sealed class Plate(PlateDefinition definition, AffixFlags affixFlags) : Armor(Hero.Items.ItemType.Plate, definition, affixFlags);
