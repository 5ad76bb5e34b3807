using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>The armor that may strengthen a staff.</summary>
public sealed class Cape(CapeDefinition definition, AffixFlags affixFlags) : Armor(definition, affixFlags);
