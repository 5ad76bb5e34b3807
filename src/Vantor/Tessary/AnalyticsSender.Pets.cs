/*
 * Reports what happens to pets, the results of fishing, and changes in the stocks of fish and
 * bait. Levelling up and feeding both go through TrackPetInteraction, which merges their extra
 * properties with the common ones and then adds the pet inventory. The fishing methods send their
 * events themselves; an attempt and a change of bait also carry the bait held of each rarity.
 */
using Vantor.GameData;
using Vantor.Hero;
using static Vantor.Tessary.AnalyticsPropertyName;

namespace Vantor.Tessary;

// Pets, and the fishing that feeds them.
partial class AnalyticsSender
{
    /// <summary>
    /// Without additional properties an empty set is merged, so the caller needs no special case.
    /// The extras have plain string keys, and an EventProperties can be passed as it is.
    /// </summary>
    public void TrackPetInteraction(
        CharacterData character, string deed, string pet, int level, IEnumerable<KeyValuePair<string, string?>>? additionalProperties = null)
    {
        EventProperties data = new()
        {
            { action, deed },
            { petName, pet },
            { petLevel, level },
            additionalProperties ?? [],
        };
        AddPetInventoryAndSelectionToData(character, data);
        SendEvent(AnalyticsEventName.PetInteraction, data);
    }

    /// <summary>
    /// Going from level 2 to 3 is sent as petLevel 3 and petInitialLevel 2.
    /// </summary>
    public void TrackPetLevelUp(CharacterData character, string pet, int initialLevel, int level) =>
        TrackPetInteraction(character, "LevelUp", pet, level, new EventProperties { { petInitialLevel, initialLevel } });

    /// <param name="level">The pet's level before the meal.</param>
    public void TrackPetFed(CharacterData character, string pet, int level, int slotId, string fish, int amount) =>
        TrackPetInteraction(character, "Fed", pet, level, new EventProperties { { slot, slotId }, { fishName, fish }, { fishAmount, amount } });

    /// <summary>
    /// usedRarity belongs to the bait and rarity to the fish; both have the same type, so swapping
    /// them would still compile.
    /// </summary>
    public void TrackFishingAttempt(
        Rarity usedRarity, string fish, Rarity rarity, bool isCaught, IReadOnlyDictionary<BaitRecord, int> baitInventory,
        int rerollTokensUsed, int rerollTokensAmount)
    {
        EventProperties data = new()
        {
            { baitRarity, usedRarity },
            { isSuccessful, isCaught },
            { fishRarity, rarity },
            { fishType, fish },
            { skillRerollTokensAmount, rerollTokensAmount },
            { skillRerollTokensUsed, rerollTokensUsed },
        };
        AddBaitInventoryToData(baitInventory, data);
        SendEvent(AnalyticsEventName.FishingAttempt, data);
    }

    /// <summary>
    /// The time is cut, not rounded: 90.8 seconds are sent as 90.
    /// </summary>
    public void TrackFishingEncounterSummary(int startingBaitTotal, int attemptsCount, int successfulAttemptsCount, float timeSpentSeconds) =>
        SendEvent(AnalyticsEventName.FishingSummary, new()
        {
            { totalBaits, startingBaitTotal },
            { totalAttempts, attemptsCount },
            { successfulAttempts, successfulAttemptsCount },
            { timeSpent, (int)timeSpentSeconds },
        });

    /// <summary>
    /// The inventory becomes one text of ids and amounts: 2 of fish a and 1 of fish b give
    /// "a:2,b:1". The balance is passed in and not looked up there, so the caller must keep the two
    /// in step.
    /// </summary>
    public void TrackFishAmountChanged(
        int delta, string fish, Rarity rarity, string cause, int balance, IReadOnlyDictionary<FishRecord, int> fishes) =>
        SendEvent(AnalyticsEventName.FishAmountChanged, new()
        {
            { fishDelta, delta },
            { fishRarity, rarity },
            { fishName, fish },
            { reason, cause },
            { fishBalance, balance },
            { fishInventory, string.Join(',', fishes.Select(held => $"{held.Key.Id}:{held.Value}")) },
        });

    public void TrackBaitAmountChanged(int delta, Rarity rarity, string cause, IReadOnlyDictionary<BaitRecord, int> baitInventory)
    {
        EventProperties data = new() { { baitDelta, delta }, { baitRarity, rarity }, { reason, cause } };
        AddBaitInventoryToData(baitInventory, data);
        SendEvent(AnalyticsEventName.BaitAmountChanged, data);
    }
}
