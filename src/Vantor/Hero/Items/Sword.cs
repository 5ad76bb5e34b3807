using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A weapon for close combat.</summary>
public sealed class Sword(SwordDefinition definition, AffixFlags affixFlags) : Weapon(definition, affixFlags);
