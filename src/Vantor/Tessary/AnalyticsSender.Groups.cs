using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using static Vantor.Tessary.AnalyticsPropertyName;

namespace Vantor.Tessary;

// Properties and texts that several events share.
partial class AnalyticsSender
{
    const int ReportedAffixes = 4;

    static EventProperties PetSelection(CharacterData hero) => new()
    {
        { petSelected, hero.Pet?.Name ?? "None" },
        { selectedPetLevel, hero.Pet?.PowerLevel ?? 0 },
    };

    static EventProperties PetInventoryAndSelection(CharacterData hero) => new()
    {
        PetSelection(hero),
        { petInventory, GeneratePetInventoryParameter() },
    };

    static string GeneratePetInventoryParameter() => string.Join(',', PlayerState.Pets.Select(pet => $"{pet.Name}:{pet.PowerLevel}"));

    static EventProperties Equipment(CharacterData hero) => new()
    {
        { weaponType, hero.Weapon.Kind },
        WornItem(hero.Weapon, weaponPowerLevel, weaponAffixCount, weaponAffixes),
        { armorType, hero.Armor.Kind },
        WornItem(hero.Armor, armorPowerLevel, armorAffixCount, armorAffixes),
        WornItem(hero.Ring, ringPowerLevel, ringAffixCount, ringAffixes),
        WornItem(hero.Boots, bootsPowerLevel, bootsAffixCount, bootsAffixes),
    };

    static EventProperties WornItem(Item? item, AnalyticsPropertyName level, AnalyticsPropertyName count, AnalyticsPropertyName affixes) => new()
    {
        { level, item?.Definition.PowerLevel.ToString() ?? Missing },
        { count, item?.AffixFlags.GetFlagsCount().ToString() ?? Missing },
        { affixes, item is null ? Missing : AffixesToAnalyticsString(item.AffixFlags) },
    };

    static string AffixesToAnalyticsString(AffixFlags flags) => string.Join(',', AffixNames(flags).Select((name, i) => $"Affix{i + 1}:{name}"));

    /// <summary>Always four: the lowest flags, filled up with the word for a missing one.</summary>
    static string[] AffixNames(AffixFlags flags) =>
    [
        .. flags.AsEnumerableFlags().Select(flag => flag.ToString())
            .Concat(Enumerable.Repeat(Missing, ReportedAffixes))
            .Take(ReportedAffixes),
    ];

    static EventProperties MasteryLevels(CharacterData hero) => new()
    {
        { swordMasteryLevel, hero.GetMasteryLevel(MasteryType.Sword) },
        { bowMasteryLevel, hero.GetMasteryLevel(MasteryType.Bow) },
        { staffMasteryLevel, hero.GetMasteryLevel(MasteryType.Staff) },
        { fireballMasteryLevel, hero.GetMasteryLevel(MasteryType.Fireball) },
        { lightningMasteryLevel, hero.GetMasteryLevel(MasteryType.Lightning) },
        { healMasteryLevel, hero.GetMasteryLevel(MasteryType.Heal) },
        { lockpickMasteryLevel, hero.GetMasteryLevel(MasteryType.Lockpick) },
        { bashMasteryLevel, hero.GetMasteryLevel(MasteryType.Bash) },
        { toxicologyMasteryLevel, hero.GetMasteryLevel(MasteryType.Toxicology) },
        { invisibilityMasteryLevel, hero.GetMasteryLevel(MasteryType.Invisibility) },
    };

    static EventProperties BaitCounts(IReadOnlyDictionary<BaitRecord, int> baits) => new()
    {
        { commonBaits, baits.GetValueOrDefault(BaitRecord.Get(Rarity.Common)) },
        { rareBaits, baits.GetValueOrDefault(BaitRecord.Get(Rarity.Rare)) },
        { epicBaits, baits.GetValueOrDefault(BaitRecord.Get(Rarity.Epic)) },
        { legendaryBaits, baits.GetValueOrDefault(BaitRecord.Get(Rarity.Legendary)) },
    };

    static string GetQuestTaskString(QuestRecord? record) => record switch
    {
        null => Missing,
        { ShouldKillAllEnemies: true } => "KillAllEnemies",
        { ShouldKillSpecificEnemies: true } => $"KillEnemies:{record.RequiredEnemies}",
        { ShouldSavePet: true } => $"SavePet:{record.RequiredPet}",
        { RequiredItem.Length: > 0 } => $"CollectItems:{record.RequiredItem},{record.RequiredAmount}",
        _ => "ExploreDungeon",
    };

    static string GetQuestTypeString(QuestRecord record) => record switch
    {
        DynamicQuestRecord => "Generated",
        SpecialQuestRecord => "NPC",
        _ => throw new NotImplementedException("Starting unknown quest type!"),
    };
}
