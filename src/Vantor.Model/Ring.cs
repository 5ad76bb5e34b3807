namespace Vantor.Model;

/// <summary>A ring of the older model.</summary>
public sealed class Ring(RingDefinition definition, AffixFlags affixFlags) : Item(Hero.Items.ItemType.Ring, definition, affixFlags);
