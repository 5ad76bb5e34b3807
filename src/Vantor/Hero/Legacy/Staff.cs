namespace Vantor.Hero.Legacy;

/// <summary>A staff of the older model.</summary>
public sealed class Staff(StaffDefinition definition, AffixFlags affixFlags) : Weapon(Items.ItemType.Staff, definition, affixFlags);
