namespace Vantor.Model;

/// <summary>The numbers of boots of the older model.</summary>
public sealed record BootsDefinition(int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ItemDefinition(PowerLevel, Cost, ScrapReward, AffixesSpec, (AffixFlags)Hero.Items.AffixGroups.OnRingsAndBoots);
