using CorvaneCore.Logging;
using Vantor.GameData.Tuning;
using Vantor.Hero.Saving;
using static Vantor.Hero.Saving.SavedTime;

namespace Vantor.Hero.Quests;

/// <summary>
/// Trophies unlock slots, the player claims them, and empty ones fill with generated quests: one for each interval, also while the
/// game is closed.
/// </summary>
sealed class QuestSlots(CharacterData hero)
{
    static readonly ILogger Logger = LogManager.GetLogger<CharacterData>();

    /// <summary>When the wait for the next generated quest began, in Unix seconds.</summary>
    public long TimeStamp { get; set; }

    /// <summary>The slots that trophies have unlocked. Losing trophies locks none again.</summary>
    public int AvailableCount { get; set; }

    public int ClaimedCount { get; set; }

    public DateTimeOffset NextSpawnTime => DateTimeOffset.FromUnixTimeSeconds(TimeStamp) + Interval;

    static TimeSpan Interval => TimeSpan.FromMinutes(QuestTweakable.Instance.NewQuestSpawnIntervalMinutes);
    static IReadOnlyList<int> TrophiesForSlots => QuestTweakable.Instance.NewQuestSlotTrophyRequirements;

    /// <summary>With those that the trophies have reached since the last check.</summary>
    public int CountUnlocked()
    {
        int reached = TrophiesForSlots.TakeWhile(needed => needed <= hero.Trophies).Count();
        return reached == TrophiesForSlots.Count ? reached : Math.Max(reached, AvailableCount);
    }

    public void Claim()
    {
        if (ClaimedCount >= AvailableCount)
        {
            Logger.LogError("Trying to claim quest slot when none are available! "
                + $"QuestSlotAvailableCount {AvailableCount}, QuestSlotClaimedCount {ClaimedCount}");
            return;
        }
        ClaimedCount++;
        CheckSpawn(questWasUsed: false, slotWasClaimed: true);
    }

    public void CheckSpawn(bool questWasUsed, bool slotWasClaimed)
    {
        int available = CountUnlocked();
        if (available < 1)
            return;

        // The timer stands still while all slots are full, and starts anew with the first that is free again.
        DateTimeOffset now = Now;
        int free = ClaimedCount - hero.QuestSlotsWithQuestCount;
        int justFreed = (questWasUsed ? 1 : 0) + (slotWasClaimed ? 1 : 0);
        bool restarts = (free > 0 && free <= justFreed) || LiesInFuture(TimeStamp);
        DateTimeOffset start = restarts ? now : DateTimeOffset.FromUnixTimeSeconds(TimeStamp);
        if (slotWasClaimed)
            start -= Interval;

        int intervalsUsed = SpawnQuests((int)Math.Min(free, (now - start) / Interval), slotWasClaimed);
        if (intervalsUsed == 0 && !restarts && !slotWasClaimed && available <= AvailableCount)
            return;
        AvailableCount = Math.Max(available, AvailableCount);
        TimeStamp = (start + intervalsUsed * Interval).ToUnixTimeSeconds();
        PlayerState.SaveState();
    }

    public void FitToTables(Fitting fit)
    {
        TimeStamp = fit.Time(TimeStamp, nameof(hero.QuestSlotTimeStamp));
        ClaimedCount = fit.Between(ClaimedCount, 0, TrophiesForSlots.Count, nameof(hero.QuestSlotClaimedCount));
        AvailableCount = fit.Between(AvailableCount, ClaimedCount, TrophiesForSlots.Count, nameof(hero.QuestSlotAvailableCount));
    }

    /// <summary>Returns the intervals that it used up; the one that finds no quest counts.</summary>
    int SpawnQuests(int due, bool firstIsForNewSlot)
    {
        // A hero who fell below the first slot's trophies still gets quests.
        int trophies = Math.Max(hero.Trophies, TrophiesForSlots[0]);
        int used = 0;
        while (used < due)
        {
            used++;
            if (CharacterData.PickRandomGeneratedQuest(trophies, hero.ActiveQuests) is not { } quest)
                break;
            hero.AddQuestToLog(quest, allowDifficulties: used > 1 || !firstIsForNewSlot);
        }
        return used;
    }
}
