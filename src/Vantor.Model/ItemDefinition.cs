namespace Vantor.Model;

/// <summary>What an item of the older model costs, and what its affixes are worth.</summary>
public abstract record ItemDefinition(int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec, AffixFlags PossibleAffixes);
