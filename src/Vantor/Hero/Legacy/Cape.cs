namespace Vantor.Hero.Legacy;

/// <summary>A cape of the older model.</summary>
public sealed class Cape(CapeDefinition definition, AffixFlags affixFlags) : Armor(Items.ItemType.Cape, definition, affixFlags);
