namespace Vantor.Model;

/// <summary>A cape of the older model.</summary>
public sealed class Cape(CapeDefinition definition, AffixFlags affixFlags) : Armor(Hero.Items.ItemType.Cape, definition, affixFlags);
