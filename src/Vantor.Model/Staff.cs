namespace Vantor.Model;

/// <summary>A staff of the older model.</summary>
public sealed class Staff(StaffDefinition definition, AffixFlags affixFlags) : Weapon(Hero.Items.ItemType.Staff, definition, affixFlags);
