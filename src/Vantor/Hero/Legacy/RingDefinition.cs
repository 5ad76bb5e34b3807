namespace Vantor.Hero.Legacy;

/// <summary>The numbers of a ring of the older model.</summary>
public sealed record RingDefinition(int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ItemDefinition(PowerLevel, Cost, ScrapReward, AffixesSpec, (AffixFlags)Items.AffixGroups.OnRingsAndBoots);
