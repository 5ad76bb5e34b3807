using CorvaneCore.Logging;
using CorvaneCore.SystemExtensions;
using Vantor.Combat;
using Vantor.GameData;

namespace Vantor.Hero.Items;

/// <summary>Draws the affixes of a new item. A shop's stock comes from its seed, so the order of the draws must not change.</summary>
static class AffixRoller
{
    const int MostAttempts = 100;

    public static AffixFlags Roll(ItemDefinition definition, Rarity rarity, Random random)
    {
        for (int attempt = 0; attempt < MostAttempts; attempt++)
        {
            AffixFlags affixes = PickAffixes(definition, rarity, random);
            if (IsValidAffixSet(affixes))
                return affixes;
            LogManager.GetLogger<ItemFactory>().LogTrace("Invalid affixes, rerolling...");
        }
        return AffixFlags.None;
    }

    static AffixFlags PickAffixes(ItemDefinition definition, Rarity rarity, Random random)
    {
        AffixFlags possible = definition.PossibleAffixes;
        if (definition is not (RingDefinition or BootsDefinition))
            return Pick((int)rarity, possible, random);

        // Their one affix more than the rarity is Dodge on boots, and any but a skill on a ring.
        AffixFlags given = definition is BootsDefinition ? AffixFlags.Dodge : AffixFlags.None;
        int skills = Math.Min((int)rarity, 2);
        int others = (int)rarity + 1 - skills - given.GetFlagsCount();
        return given | Pick(skills, possible & AffixGroups.Skills, random) | Pick(others, possible & ~AffixGroups.Skills & ~given, random);
    }

    static AffixFlags Pick(int count, AffixFlags candidates, Random random) =>
        candidates.AsEnumerableFlags().ToArray().RandomPick(count, random).Aggregate(AffixFlags.None, (picked, affix) => picked | affix);

    static bool IsValidAffixSet(AffixFlags affixes) => (affixes & AffixGroups.WeaponBonuses).GetFlagsCount() <= 1;
}
