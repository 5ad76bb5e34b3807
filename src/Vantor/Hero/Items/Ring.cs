using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>Worn for its affixes alone.</summary>
public sealed class Ring(RingDefinition definition, AffixFlags affixFlags) : Item(definition, affixFlags);
