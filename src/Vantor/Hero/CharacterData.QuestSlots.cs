using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.Hero.Quests;

namespace Vantor.Hero;

// Where generated quests come from. The slots keep their own time and counts.
partial class CharacterData
{
    readonly QuestSlots _questSlots;

    /// <summary>Only generated quests take a slot.</summary>
    public int QuestSlotsWithQuestCount => ActiveQuests.Count(IsGenerated);

    public int GetAvailableSlotCount() => _questSlots.CountUnlocked();

    public DateTimeOffset GetNextQuestSpawnTime() => _questSlots.NextSpawnTime;

    public void ResetQuestTimer() => QuestSlotTimeStamp = 0;

    public void DebugSetQuestSlotTimeStamp(long time) => QuestSlotTimeStamp = time;

    /// <summary>The new slot gets its first quest at once.</summary>
    public void ClaimQuestSlot() => _questSlots.Claim();

    /// <summary>Unlocks slots, adds the quests that are due, and saves if anything changed. The flags say why a slot has just become free.</summary>
    public void CheckQuestSpawn(bool questWasUsed, bool questSlotWasClaimed) => _questSlots.CheckSpawn(questWasUsed, questSlotWasClaimed);

    /// <summary>A generated quest now, slots or not: what a speed-up token buys.</summary>
    public void AddRandomQuestToLog()
    {
        if (PickRandomGeneratedQuest(Trophies, ActiveQuests) is { } quest)
            AddQuestToLog(quest, allowDifficulties: true);
    }

    /// <summary>None when all that suit these trophies are in the log already.</summary>
    public static QuestRecord? PickRandomGeneratedQuest(int withTrophyCount, IReadOnlyList<QuestProgress> alreadyActiveQuests)
    {
        QuestRecord[] eligible =
        [
            .. QuestCollection.FromCSV().OfType<DynamicQuestRecord>()
                .Where(quest => quest.TrophiesRequired <= withTrophyCount && withTrophyCount <= (quest.MaxTrophies ?? int.MaxValue))
                .Where(quest => alreadyActiveQuests.All(entry => entry.id != quest.Name)),
        ];
        return eligible.Length > 0 ? eligible.RandomPick(StaticRandom.Shared) : null;
    }
}
