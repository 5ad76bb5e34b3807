/*
 * Gives the property keys that AnalyticsSender pairs with values when it fills EventProperties.
 * The sender imports the members with using static, so a parameter spelt like a key would hide
 * that key inside its method; TrackPetInteraction, for one, takes deed and pet beside the keys
 * action and petName. Several keys serve more than one event, and their meaning then depends on
 * the event.
 */
namespace Vantor.Tessary;

/// <summary>The keys of the events' properties, spelt as they are sent.</summary>
public enum AnalyticsPropertyName
{
    scene, progressChallenge, progressChallengeCount, dungeonResult, timeSpentInDungeonSeconds, timeSpentInCitySeconds,
    applicationWasPaused, questType, questId, questResult, questFailCount, questTask, questTrophies, randomSeed, totalDifficulty,
    mandatoryDifficulty, goldCollectedDuringLevel, attemptNumber, reviveTokensUsed, reviveTokensAmount, lootItemCount, bookCount,
    /// <summary>
    /// The four itemAffix keys pair with the four names that AffixNames returns; a fifth would need
    /// ReportedAffixes raised too.
    /// </summary>
    lowestHealth, timesEscaped, itemType, itemPowerLevel, itemAffix1, itemAffix2, itemAffix3, itemAffix4, bookMasteryType, bookMasteryLevel,
    goldDelta, reason, trophyDelta, xpDelta, masteryPointsType, masteryPointsDelta, tokenDelta, tokenTotal, encounterName, toxicologyUsed,
    toxicologySucceeded, bashUsed, bashSucceeded, lockpickUsed, lockpickSucceeded, fireballUsed, lightningUsed, healUsed, invisibilityUsed,
    teleportUsed, mapOpened, backpackOpened, enemyInfoOpened, questGoalsOpened, doorsFound, doorsOpenedWithKey, fountainsFound,
    fountainsUsed, altarsFound, altarsUsed, healthPotionsUsed, manaPotionsUsed, damageBuffValue, attackSpeedBuffValue, damageBuffFromAltars,
    /// <summary>
    /// healthSource and manaSource act as prefixes in DungeonEnd, where the name of the source
    /// follows an underscore.
    /// </summary>
    attackSpeedBuffFromAltars, enemyEncounterCount, healthSource, manaSource, enemyId, enemyCount, enemyEncounterResult,
    /// <summary>
    /// initialHealth and finalHealth span the run in DungeonEnd but a single fight in
    /// EnemyEncounterResolved.
    /// </summary>
    enemyEncounterIndex, enemyEncounterDifficulty, damageTaken, actualDamageDealt, rawDamageDealt, initialHealth, finalHealth, initialMana,
    finalMana, weaponType, weaponPowerLevel, weaponAffixCount, weaponAffixes, armorType, armorPowerLevel, armorAffixCount, armorAffixes,
    ringPowerLevel, ringAffixCount, ringAffixes, bootsPowerLevel, bootsAffixCount, bootsAffixes, swordMasteryLevel, bowMasteryLevel,
    staffMasteryLevel, fireballMasteryLevel, lightningMasteryLevel, healMasteryLevel, lockpickMasteryLevel, bashMasteryLevel,
    toxicologyMasteryLevel, invisibilityMasteryLevel, itemsForLevel, hasPet, levelGeneratorTag, buildNumber, additionalData, stepNumber,
    stepName, action, petName, petLevel, dragonLevel, phoenixLevel, tigerLevel, slot, fishType, fishAmount, petSelected, selectedPetLevel,
    petInventory, petUsed, petStartingHealth, petEndingHealth, petInitialLevel, commonBaits, rareBaits, epicBaits, legendaryBaits,
    baitRarity, isSuccessful, fishName, fishRarity, totalBaits, totalAttempts, successfulAttempts, timeSpent, fishDelta, fishBalance,
    fishInventory, baitDelta, skillRerollTokensUsed, skillRerollTokensAmount,
}
