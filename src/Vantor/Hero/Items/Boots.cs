using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>Worn for their affixes, of which dodging is always one.</summary>
public sealed class Boots(BootsDefinition definition, AffixFlags affixFlags) : Item(definition, affixFlags);
