using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>One row of an item sheet: what an item of one kind and level costs, and what each affix is worth on it.</summary>
public abstract record ItemDefinition(int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec, AffixFlags PossibleAffixes)
{
    internal abstract ItemType Kind { get; }

    internal abstract Item CreateItem(AffixFlags affixes);
}
