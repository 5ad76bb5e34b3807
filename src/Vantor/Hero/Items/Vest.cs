using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>The armor that may strengthen a bow.</summary>
public sealed class Vest(VestDefinition definition, AffixFlags affixFlags) : Armor(definition, affixFlags);
