using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>The armor that may strengthen a sword.</summary>
public sealed class Plate(PlateDefinition definition, AffixFlags affixFlags) : Armor(definition, affixFlags);
