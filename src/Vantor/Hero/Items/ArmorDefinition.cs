using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A row of an armor sheet.</summary>
public abstract record ArmorDefinition(
    int BaseHitPoints, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec, AffixFlags PossibleAffixes)
    : ItemDefinition(PowerLevel, Cost, ScrapReward, AffixesSpec, PossibleAffixes);
