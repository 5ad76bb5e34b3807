using CorvaneCore.Logging;
using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Quests;

namespace Vantor.Hero;

// Trophies unlock slots, the player claims them, and empty ones fill with generated quests: one for each interval, also while the game is closed.
partial class CharacterData
{
    /// <summary>Only generated quests take a slot.</summary>
    public int QuestSlotsWithQuestCount => ActiveQuests.Count(IsGenerated);

    static TimeSpan QuestSpawnInterval => TimeSpan.FromMinutes(QuestTweakable.Instance.NewQuestSpawnIntervalMinutes);
    static IReadOnlyList<int> TrophiesForSlots => QuestTweakable.Instance.NewQuestSlotTrophyRequirements;

    public int GetAvailableSlotCount()
    {
        int reached = TrophiesForSlots.TakeWhile(needed => needed <= Trophies).Count();
        return reached == TrophiesForSlots.Count ? reached : Math.Max(reached, QuestSlotAvailableCount);
    }

    public DateTimeOffset GetNextQuestSpawnTime() => DateTimeOffset.FromUnixTimeSeconds(QuestSlotTimeStamp) + QuestSpawnInterval;

    public void ResetQuestTimer() => QuestSlotTimeStamp = 0;

    public void DebugSetQuestSlotTimeStamp(long time) => QuestSlotTimeStamp = time;

    /// <summary>The new slot gets its first quest at once.</summary>
    public void ClaimQuestSlot()
    {
        if (QuestSlotClaimedCount >= QuestSlotAvailableCount)
        {
            Logger.LogError("Trying to claim quest slot when none are available! "
                + $"QuestSlotAvailableCount {QuestSlotAvailableCount}, QuestSlotClaimedCount {QuestSlotClaimedCount}");
            return;
        }
        QuestSlotClaimedCount++;
        CheckQuestSpawn(questWasUsed: false, questSlotWasClaimed: true);
    }

    /// <summary>Unlocks slots, adds the quests that are due, and saves if anything changed. The flags say why a slot has just become free.</summary>
    public void CheckQuestSpawn(bool questWasUsed, bool questSlotWasClaimed)
    {
        int available = GetAvailableSlotCount();
        if (available < 1)
            return;

        // The timer stands still while all slots are full, and starts anew with the first that is free again.
        DateTimeOffset now = Now;
        int free = QuestSlotClaimedCount - QuestSlotsWithQuestCount;
        int justFreed = (questWasUsed ? 1 : 0) + (questSlotWasClaimed ? 1 : 0);
        bool restarts = (free > 0 && free <= justFreed) || LiesInFuture(QuestSlotTimeStamp);
        DateTimeOffset start = restarts ? now : DateTimeOffset.FromUnixTimeSeconds(QuestSlotTimeStamp);
        if (questSlotWasClaimed)
            start -= QuestSpawnInterval;

        int intervalsUsed = SpawnQuests((int)Math.Min(free, (now - start) / QuestSpawnInterval), questSlotWasClaimed);
        if (intervalsUsed == 0 && !restarts && !questSlotWasClaimed && available <= QuestSlotAvailableCount)
            return;
        QuestSlotAvailableCount = Math.Max(available, QuestSlotAvailableCount);
        QuestSlotTimeStamp = (start + intervalsUsed * QuestSpawnInterval).ToUnixTimeSeconds();
        PlayerState.SaveState();
    }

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

    /// <summary>Returns the intervals that it used up; the one that finds no quest counts.</summary>
    int SpawnQuests(int due, bool firstIsForNewSlot)
    {
        // A hero who fell below the first slot's trophies still gets quests.
        int trophies = Math.Max(Trophies, TrophiesForSlots[0]);
        int used = 0;
        while (used < due)
        {
            used++;
            if (PickRandomGeneratedQuest(trophies, ActiveQuests) is not { } quest)
                break;
            AddQuestToLog(quest, allowDifficulties: used > 1 || !firstIsForNewSlot);
        }
        return used;
    }
}
