namespace Vantor.Hero.Legacy;

/// <summary>The numbers of boots of the older model.</summary>
public sealed record BootsDefinition(int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ItemDefinition(PowerLevel, Cost, ScrapReward, AffixesSpec, (AffixFlags)Items.AffixGroups.OnRingsAndBoots);
