namespace Vantor.Hero.Legacy;

/// <summary>A ring of the older model.</summary>
public sealed class Ring(RingDefinition definition, AffixFlags affixFlags) : Item(Items.ItemType.Ring, definition, affixFlags);
