/*
 * Sends one event when a fight is decided. It combines the figures that the caller passes for the
 * fight with the run's stats and the hero's pet, equipment and masteries, so the hero must still
 * hold the stats of the run in which the fight took place. Two helpers shape the enemy groups and
 * the name of the result.
 */
using Vantor.Gameplay.Fights;
using Vantor.Hero;
using Vantor.Hero.Quests;
using static Vantor.Tessary.AnalyticsPropertyName;

namespace Vantor.Tessary;

// The end of a fight.
partial class AnalyticsSender
{
    /// <param name="enemies">How many there were of each id, in the order in which the ids first appear in the group.</param>
    public void TrackEnemyEncounterResolved(
        CharacterData hero, int encounterIndex, IEnumerable<KeyValuePair<string, int>> enemies, EnemyEncounter.Result result,
        int healthBefore, int healthAfter, int manaBefore, int manaAfter, int fireballs, int lightnings, int heals,
        int taken, int actuallyDealt, int rawDealt, int difficulty, int petInitialHealth, int petFinalHealth, int petUses)
    {
        DungeonAttemptStats stats = hero.CurrentDungeonStats;
        // NameOf runs while this set is being built, so an undecided result throws before anything
        // is sent.
        EventProperties data = new()
        {
            { questId, stats.QuestId },
            { totalDifficulty, stats.TotalDifficulty },
            { mandatoryDifficulty, stats.MandatoryDifficulty },
            { randomSeed, hero.CurrentDungeonRandomSeed },
            EnemyCounts(enemies),
            { enemyEncounterIndex, encounterIndex },
            { enemyEncounterDifficulty, difficulty },
            { enemyEncounterResult, NameOf(result) },
            { initialHealth, healthBefore },
            { finalHealth, healthAfter },
            { initialMana, manaBefore },
            { finalMana, manaAfter },
            { fireballUsed, fireballs },
            { lightningUsed, lightnings },
            { healUsed, heals },
            { damageTaken, taken },
            { actualDamageDealt, actuallyDealt },
            { rawDamageDealt, rawDealt },
            { damageBuffValue, stats.DamageBuff },
            { attackSpeedBuffValue, stats.AttackSpeedBuff },
            { petStartingHealth, petInitialHealth },
            { petEndingHealth, petFinalHealth },
            { petUsed, petUses },
        };
        // Adds just the selected pet, without the inventory that the start and end of a run carry.
        AddPetSelectionToData(hero, data);
        AddEquipmentPropertiesToData(hero, data);
        AddMasteryLevelsToData(hero, data);
        SendEvent(AnalyticsEventName.EnemyEncounterResolved, data);
    }

    /// <summary>
    /// Two rats and a bat become enemy_0_Id = rat, enemy_0_Count = 2, enemy_1_Id = bat,
    /// enemy_1_Count = 1. The caller's order decides the numbers, and an empty sequence adds
    /// nothing.
    /// </summary>
    static EventProperties EnemyCounts(IEnumerable<KeyValuePair<string, int>> enemies)
    {
        var counts = new EventProperties();
        foreach ((int i, (string id, int count)) in enemies.Index())
        {
            counts.Add($"enemy_{i}_Id", id);
            counts.Add($"enemy_{i}_Count", count);
        }
        return counts;
    }

    /// <summary>
    /// The texts are fixed here, so renaming a member of the enum leaves the data sent unchanged.
    /// </summary>
    static string NameOf(EnemyEncounter.Result result) => result switch
    {
        EnemyEncounter.Result.PlayerWon => "Won",
        EnemyEncounter.Result.PlayerLost => "Lost",
        EnemyEncounter.Result.PlayerEscaped => "Escaped",
        _ => throw new ArgumentOutOfRangeException(nameof(result), result, "The fight isn't over."),
    };
}
