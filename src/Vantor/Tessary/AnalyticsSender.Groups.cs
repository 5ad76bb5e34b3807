/*
 * Supplies the property groups and texts that the tracking methods share, so that the same facts
 * appear under the same keys in different events. The Add methods write into the caller's
 * EventProperties; the others build a text or a small set to be added. A missing pet, item or
 * quest is sent as a placeholder and not left out, so its keys stay present.
 */
using CorvaneCore.SystemExtensions;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using static Vantor.Tessary.AnalyticsPropertyName;

namespace Vantor.Tessary;

// Properties and texts that several events share.
partial class AnalyticsSender
{
    /// <summary>
    /// Tied to itemAffix1 to itemAffix4, which TrackItemPurchase fills by fixed index; a lower
    /// number would make it fail there.
    /// </summary>
    const int ReportedAffixes = 4;

    public static void AddPetSelectionToData(CharacterData hero, EventProperties output)
    {
        output.Add(petSelected, hero.Pet?.Name ?? "None");
        output.Add(selectedPetLevel, hero.Pet?.PowerLevel ?? 0);
    }

    public static void AddPetInventoryAndSelectionToData(CharacterData hero, EventProperties output)
    {
        AddPetSelectionToData(hero, output);
        output.Add(petInventory, GeneratePetInventoryParameter());
    }

    /// <summary>
    /// Taken from PlayerState and not from the hero that the callers pass along. Two pets give a
    /// text like "A:3,B:5"; with no pets it is empty.
    /// </summary>
    static string GeneratePetInventoryParameter() => string.Join(',', PlayerState.Pets.Select(pet => $"{pet.Name}:{pet.PowerLevel}"));

    /// <summary>
    /// Weapon and armor are read directly for their kind and so must not be null, whereas WornItem
    /// accepts null for the ring and the boots.
    /// </summary>
    public static void AddEquipmentPropertiesToData(CharacterData hero, EventProperties output)
    {
        output.Add(weaponType, hero.Weapon.Kind);
        output.Add(WornItem(hero.Weapon, weaponPowerLevel, weaponAffixCount, weaponAffixes));
        output.Add(armorType, hero.Armor.Kind);
        output.Add(WornItem(hero.Armor, armorPowerLevel, armorAffixCount, armorAffixes));
        output.Add(WornItem(hero.Ring, ringPowerLevel, ringAffixCount, ringAffixes));
        output.Add(WornItem(hero.Boots, bootsPowerLevel, bootsAffixCount, bootsAffixes));
    }

    /// <summary>
    /// Numbers go out as text because the same key may have to hold the word for a missing item.
    /// The count isn't capped, while the names stop at four.
    /// </summary>
    static EventProperties WornItem(Item? item, AnalyticsPropertyName level, AnalyticsPropertyName count, AnalyticsPropertyName affixes) => new()
    {
        { level, item?.Definition.PowerLevel.ToString() ?? Missing },
        { count, item?.AffixFlags.GetFlagsCount().ToString() ?? Missing },
        { affixes, item is null ? Missing : AffixesToAnalyticsString(item.AffixFlags) },
    };

    /// <summary>
    /// Numbered from 1: with two affixes, Affix1 and Affix2 carry their names, and Affix3 and
    /// Affix4 the filler.
    /// </summary>
    static string AffixesToAnalyticsString(AffixFlags flags) => string.Join(',', AffixNames(flags).Select((name, i) => $"Affix{i + 1}:{name}"));

    /// <summary>Always four: the lowest flags, filled up with the word for a missing one.</summary>
    static string[] AffixNames(AffixFlags flags) =>
    [
        .. flags.AsEnumerableFlags().Select(flag => flag.ToString())
            .Concat(Enumerable.Repeat(Missing, ReportedAffixes))
            .Take(ReportedAffixes),
    ];

    public static void AddMasteryLevelsToData(CharacterData hero, EventProperties output)
    {
        output.Add(swordMasteryLevel, hero.GetMasteryLevel(MasteryType.Sword));
        output.Add(bowMasteryLevel, hero.GetMasteryLevel(MasteryType.Bow));
        output.Add(staffMasteryLevel, hero.GetMasteryLevel(MasteryType.Staff));
        output.Add(fireballMasteryLevel, hero.GetMasteryLevel(MasteryType.Fireball));
        output.Add(lightningMasteryLevel, hero.GetMasteryLevel(MasteryType.Lightning));
        output.Add(healMasteryLevel, hero.GetMasteryLevel(MasteryType.Heal));
        output.Add(lockpickMasteryLevel, hero.GetMasteryLevel(MasteryType.Lockpick));
        output.Add(bashMasteryLevel, hero.GetMasteryLevel(MasteryType.Bash));
        output.Add(toxicologyMasteryLevel, hero.GetMasteryLevel(MasteryType.Toxicology));
        output.Add(invisibilityMasteryLevel, hero.GetMasteryLevel(MasteryType.Invisibility));
    }

    /// <summary>
    /// A rarity that isn't in the dictionary counts as 0, so the four keys are present whatever the
    /// player holds.
    /// </summary>
    public static void AddBaitInventoryToData(IReadOnlyDictionary<BaitRecord, int> baits, EventProperties output)
    {
        output.Add(commonBaits, baits.GetValueOrDefault(BaitRecord.Get(Rarity.Common)));
        output.Add(rareBaits, baits.GetValueOrDefault(BaitRecord.Get(Rarity.Rare)));
        output.Add(epicBaits, baits.GetValueOrDefault(BaitRecord.Get(Rarity.Epic)));
        output.Add(legendaryBaits, baits.GetValueOrDefault(BaitRecord.Get(Rarity.Legendary)));
    }

    /// <summary>
    /// The first match wins, so the order counts: a quest that asks for all enemies and also for an
    /// item is reported as "KillAllEnemies". A null or empty RequiredItem falls through to
    /// "ExploreDungeon".
    /// </summary>
    static string GetQuestTaskString(QuestRecord? record) => record switch
    {
        null => Missing,
        { ShouldKillAllEnemies: true } => "KillAllEnemies",
        { ShouldKillSpecificEnemies: true } => $"KillEnemies:{record.RequiredEnemies}",
        { ShouldSavePet: true } => $"SavePet:{record.RequiredPet}",
        { RequiredItem.Length: > 0 } => $"CollectItems:{record.RequiredItem},{record.RequiredAmount}",
        _ => "ExploreDungeon",
    };

    /// <summary>
    /// A new kind of quest record needs a case here, or the call throws.
    /// </summary>
    static string GetQuestTypeString(QuestRecord record) => record switch
    {
        DynamicQuestRecord => "Generated",
        SpecialQuestRecord => "NPC",
        _ => throw new NotImplementedException("Starting unknown quest type!"),
    };
}
