using CorvaneCore.SystemExtensions;
using Vantor.Combat;
using Vantor.GameData;

namespace Vantor.Hero.Items;

/// <summary>One row of an item sheet: what an item of one kind and level costs, and what each affix is worth on it.</summary>
public abstract record ItemDefinition(int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec, AffixFlags PossibleAffixes)
{
    internal abstract ItemType Kind { get; }

    internal abstract Item CreateItem(AffixFlags affixes);

    /// <summary>Those of the affixes that such an item can have, and as many as one of the rarities has.</summary>
    internal AffixFlags Fit(AffixFlags affixes)
    {
        affixes &= PossibleAffixes;
        while (Kind.RarityWith(affixes) > Rarity.Legendary)
            affixes &= ~affixes.AsEnumerableFlags().Last();
        return Kind.RarityWith(affixes) < Rarity.Common ? AffixFlags.Dodge : affixes;
    }
}
