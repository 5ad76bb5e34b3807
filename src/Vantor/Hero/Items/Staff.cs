using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A weapon that shoots magic bolts.</summary>
public sealed class Staff(StaffDefinition definition, AffixFlags affixFlags) : Weapon(definition, affixFlags);
