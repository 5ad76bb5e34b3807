namespace Vantor.Model;

/// <summary>The numbers of an armor of the older model.</summary>
public abstract record ArmorDefinition(
    int BaseHitPoints, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec, AffixFlags PossibleAffixes)
    : ItemDefinition(PowerLevel, Cost, ScrapReward, AffixesSpec, PossibleAffixes);
