namespace Vantor.Model;

/// <summary>A vest of the older model.</summary>
public sealed class Vest(VestDefinition definition, AffixFlags affixFlags) : Armor(Hero.Items.ItemType.Vest, definition, affixFlags);
