namespace Vantor.Hero.Legacy;

/// <summary>A plate of the older model.</summary>
public sealed class Plate(PlateDefinition definition, AffixFlags affixFlags) : Armor(Items.ItemType.Plate, definition, affixFlags);
