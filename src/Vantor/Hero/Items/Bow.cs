using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A weapon that shoots arrows.</summary>
public sealed class Bow(BowDefinition definition, AffixFlags affixFlags) : Weapon(definition, affixFlags);
