/*
 * Reports how a run begins, fails to generate or ends. The start and end methods gather their own
 * values, add the shared pet, equipment and mastery groups from the hero as he is at that moment,
 * and send one event. For the end report, small helpers turn parts of DungeonAttemptStats into
 * property sets that are merged into the larger one. After the hero's fourth and ninth runs it
 * also tries to send a funnel event.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Quests;
using static Vantor.Tessary.AnalyticsPropertyName;

namespace Vantor.Tessary;

// The start and the end of a run.
partial class AnalyticsSender
{
    /// <summary>
    /// Compared with levelsPlayed, which counts entered runs and not wins, so a lost fourth run
    /// also reaches its step.
    /// </summary>
    const int SecondFunnelRun = 4, ThirdFunnelRun = 9;

    /// <summary>
    /// The city time is cut to whole seconds, so 59.9 is sent as 59.
    /// </summary>
    public void TrackDungeonStart(
        QuestRecord record, float timeSpentInCity, bool applicationWasPausedInCity, int seed,
        CharacterData character, int trophies, int attemptCount)
    {
        EventProperties data = new()
        {
            { questId, record.Name },
            { questTask, GetQuestTaskString(record) },
            { questTrophies, trophies },
            { applicationWasPaused, applicationWasPausedInCity },
            { timeSpentInCitySeconds, (int)timeSpentInCity },
            { randomSeed, seed },
            { attemptNumber, attemptCount },
        };
        // These read the hero's present state, so the event describes the pet, items and masteries
        // he has when this method is called.
        AddPetInventoryAndSelectionToData(character, data);
        AddEquipmentPropertiesToData(character, data);
        AddMasteryLevelsToData(character, data);
        SendEvent(AnalyticsEventName.DungeonStart, data);
    }

    /// <summary>
    /// Puts the seed, the generator's tag and the requested items into one event, so that a failure
    /// can be matched to its inputs. The items are joined by commas, as in "a,b".
    /// </summary>
    public void TrackFailedDungeonGeneration(string generatorTag, int seed, IEnumerable<string> itemList, bool holdsPet) =>
        SendEvent(AnalyticsEventName.DungeonGenerationFailed, new()
        {
            { randomSeed, seed },
            { levelGeneratorTag, generatorTag },
            { itemsForLevel, string.Join(',', itemList) },
            { hasPet, holdsPet },
        });

    /// <param name="success">Only a won run reports its loot, although the hero also keeps it when he escapes.</param>
    /// <param name="levelsPlayed">All runs that the hero has entered, this one included.</param>
    public void TrackDungeonFinished(
        bool success, string result, DungeonAttemptStats stats, QuestRecord? quest, int levelsPlayed,
        float timeInScene, bool gameWasPausedDuringScene, int seed, CharacterData character, int attempts)
    {
        // A bare call among the pairs adds a whole set of properties instead of a single one.
        // Without a quest the id is "None", while the task gets the general word for a missing
        // value. Unless the run was won, Loot gets empty lists and still reports both counts, as
        // 0.
        EventProperties data = new()
        {
            { dungeonResult, result },
            { questId, quest?.Name ?? "None" },
            { questTask, GetQuestTaskString(quest) },
            { questTrophies, stats.QuestTrophiesForDifficulty },
            { timeSpentInDungeonSeconds, (int)timeInScene },
            { applicationWasPaused, gameWasPausedDuringScene },
            { goldCollectedDuringLevel, stats.CoinsCollected },
            SkillsAndSpells(stats),
            ThingsSeenAndUsed(stats),
            Tallies(stats.HealthSources, source => $"{healthSource}_{source}"),
            Tallies(stats.ManaSources, source => $"{manaSource}_{source}"),
            Tallies(stats.InCombatSpellsUsed, spell => $"inCombat_{spell}_Used"),
            Tallies(stats.OutCombatSpellsUsed, spell => $"outCombat_{spell}_Used"),
            { randomSeed, seed },
            Hardships(stats, attempts),
            AltarChoices(stats),
            success ? Loot(stats.LootItems, stats.LootBooks) : Loot([], []),
            { petStartingHealth, character.Pet?.InitialHealth ?? 0 },
            { petEndingHealth, stats.CurrentPetHealth },
            { petUsed, stats.PetUsed },
        };
        AddPetInventoryAndSelectionToData(character, data);
        AddEquipmentPropertiesToData(character, data);
        AddMasteryLevelsToData(character, data);
        SendEvent(AnalyticsEventName.DungeonEnd, data);
        // An exact match: run 4 sends step 2, run 9 sends step 3, and the runs between them send
        // no funnel event.
        if (levelsPlayed is SecondFunnelRun or ThirdFunnelRun)
            TrySendAdjustEvent(levelsPlayed == SecondFunnelRun ? AdjustEvent.NewPlayerFunnelStep2 : AdjustEvent.NewPlayerFunnelStep3);
    }

    /// <summary>
    /// Analyze, LockPick and Bash report successes beside uses; the spells report uses alone. Both
    /// keys of a skill must name the same ProgressEvent, or its success rate would mix two skills.
    /// </summary>
    static EventProperties SkillsAndSpells(DungeonAttemptStats stats) => new()
    {
        { toxicologyUsed, stats.GetUsedCount(ProgressEvent.Analyze) },
        { toxicologySucceeded, stats.GetSucceededCount(ProgressEvent.Analyze) },
        { lockpickUsed, stats.GetUsedCount(ProgressEvent.LockPick) },
        { lockpickSucceeded, stats.GetSucceededCount(ProgressEvent.LockPick) },
        { bashUsed, stats.GetUsedCount(ProgressEvent.Bash) },
        { bashSucceeded, stats.GetSucceededCount(ProgressEvent.Bash) },
        { fireballUsed, stats.GetUsedCount(ProgressEvent.Fireball) },
        { lightningUsed, stats.GetUsedCount(ProgressEvent.Lightning) },
        { healUsed, stats.GetUsedCount(ProgressEvent.Heal) },
        { invisibilityUsed, stats.GetUsedCount(ProgressEvent.Invisibility) },
        { teleportUsed, stats.GetUsedCount(ProgressEvent.Teleport) },
    };

    /// <summary>
    /// Sightings go through GetUsedCount too: 3 counts of AltarSeen and 1 of AltarUsed are sent as
    /// altarsFound 3 and altarsUsed 1.
    /// </summary>
    static EventProperties ThingsSeenAndUsed(DungeonAttemptStats stats) => new()
    {
        { mapOpened, stats.MapOpenedCount },
        { backpackOpened, stats.BackpackOpenedCount },
        { enemyInfoOpened, stats.EnemyInfoOpenedCount },
        { questGoalsOpened, stats.QuestGoalPopupOpenedCount },
        { doorsFound, stats.GetUsedCount(ProgressEvent.DoorSeen) },
        { doorsOpenedWithKey, stats.GetUsedCount(ProgressEvent.DoorOpenedWithKey) },
        { fountainsFound, stats.GetUsedCount(ProgressEvent.FountainSeen) },
        { fountainsUsed, stats.GetUsedCount(ProgressEvent.FountainUsed) },
        { altarsFound, stats.GetUsedCount(ProgressEvent.AltarSeen) },
        { altarsUsed, stats.GetUsedCount(ProgressEvent.AltarUsed) },
        { manaPotionsUsed, stats.GetUsedCount(ProgressEvent.ManaPotion) },
        { healthPotionsUsed, stats.GetUsedCount(ProgressEvent.HealthPotion) },
        { damageBuffValue, stats.DamageBuff },
        { attackSpeedBuffValue, stats.AttackSpeedBuff },
        { damageBuffFromAltars, stats.DamageBuffFromAltars },
        { attackSpeedBuffFromAltars, stats.AttackSpeedBuffFromAltars },
    };

    static EventProperties Hardships(DungeonAttemptStats stats, int attempts) => new()
    {
        { totalDifficulty, stats.TotalDifficulty },
        { mandatoryDifficulty, stats.MandatoryDifficulty },
        { initialHealth, stats.InitialHealth },
        { lowestHealth, stats.LowestHealthDuringLevel },
        { finalHealth, stats.FinalHealth },
        { timesEscaped, stats.EscapeCountDuringLevel },
        { enemyEncounterCount, stats.EnemyEncountersInLevel },
        { attemptNumber, attempts },
        { reviveTokensUsed, stats.ReviveTokensUsed },
        { reviveTokensAmount, stats.ReviveTokensStartAmount },
        { skillRerollTokensUsed, stats.SkillRerollTokensUsed },
        { skillRerollTokensAmount, stats.SkillRerollTokensStartAmount },
    };

    /// <summary>
    /// Makes a property of each entry, with keyOf turning its name into the key: 3 for "Potion"
    /// under healthSource becomes healthSource_Potion = 3. The keys therefore vary with the data,
    /// and an empty dictionary adds none.
    /// </summary>
    static EventProperties Tallies(IReadOnlyDictionary<string, int> tallies, Func<string, string> keyOf)
    {
        var properties = new EventProperties();
        foreach ((string name, int amount) in tallies)
            properties.Add(keyOf(name), amount);
        return properties;
    }

    /// <summary>
    /// Altars are numbered from 0 in list order, with both options and the choice packed into one
    /// text, such as Altar0 = "Option1:A,Option2:B,Selection:B".
    /// </summary>
    static EventProperties AltarChoices(DungeonAttemptStats stats)
    {
        var choices = new EventProperties();
        foreach ((int i, AltarStats altar) in stats.Altars.Index())
            choices.Add($"Altar{i}", $"Option1:{altar.Option1},Option2:{altar.Option2},Selection:{altar.Selection}");
        return choices;
    }

    /// <summary>
    /// Items and books are numbered separately, both from 0. Two items and one book give
    /// lootItemCount 2, three properties apiece for LootItem_0 and LootItem_1, then bookCount 1 and
    /// two properties for LootBook_0.
    /// </summary>
    static EventProperties Loot(IReadOnlyList<Item> items, IReadOnlyList<BookRecord> books)
    {
        var loot = new EventProperties { { lootItemCount, items.Count } };
        foreach ((int i, Item item) in items.Index())
        {
            loot.Add($"LootItem_{i}_Rarity", item.Rarity);
            loot.Add($"LootItem_{i}_Type", item.Kind);
            loot.Add($"LootItem_{i}_PowerLevel", item.Definition.PowerLevel);
        }
        loot.Add(bookCount, books.Count);
        foreach ((int i, BookRecord book) in books.Index())
        {
            loot.Add($"LootBook_{i}_Mastery", book.MasteryType);
            loot.Add($"LootBook_{i}_MasteryLevel", book.Level);
        }
        return loot;
    }
}
