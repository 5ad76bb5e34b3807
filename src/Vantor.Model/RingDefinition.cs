namespace Vantor.Model;

/// <summary>The numbers of a ring of the older model.</summary>
public sealed record RingDefinition(int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ItemDefinition(PowerLevel, Cost, ScrapReward, AffixesSpec, (AffixFlags)Hero.Items.AffixGroups.OnRingsAndBoots);
