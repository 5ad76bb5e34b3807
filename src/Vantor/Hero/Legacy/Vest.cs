namespace Vantor.Hero.Legacy;

/// <summary>A vest of the older model.</summary>
public sealed class Vest(VestDefinition definition, AffixFlags affixFlags) : Armor(Items.ItemType.Vest, definition, affixFlags);
