using CorvaneCore.Logging;
using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.Hero.Quests;

namespace Vantor.Hero;

// A quest is made for a count of trophies. How far that lies from the hero's own is its difficulty, which shifts as the hero wins and loses.
partial class CharacterData
{
    /// <summary>For the badge: slots, quests and challenges that wait to be claimed, and quests that are new.</summary>
    public (int Claimable, int New) QuestLogNotificationCounts => (
        QuestSlotAvailableCount - QuestSlotClaimedCount + ActiveQuests.Count(entry => entry.taskCompleted) + _trackers.Count(one => one.IsFinished),
        ActiveQuests.Count(entry => entry is { isNew: true, taskCompleted: false }));

    /// <summary>Doesn't save. Only generated quests draw a difficulty.</summary>
    public void AddQuestToLog(QuestRecord quest, bool allowDifficulties)
    {
        int offset = allowDifficulties && quest is DynamicQuestRecord ? DrawDifficulty().GeneratedQuestTrophyOffset : 0;
        int trophies = Math.Min(Trophies + offset, PowerLevelRecord.MaxTrophies);
        ActiveQuests.Add(new QuestProgress { id = quest.Name, isNew = true, trophyCountForDifficulty = trophies });
        MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.QuestStarted);
        Analytics.TrackQuestStart(quest, trophies);
    }

    public QuestDifficultyLevelRecord GetDifficultyDataForQuest(QuestProgress progress) =>
        QuestDifficultyLevelRecord.GetDifficultyForTrophyOffset(ReferenceTrophies(progress) - Trophies);

    /// <summary>The row that the quest's level is made for; the hero's own for a quest that isn't in the log.</summary>
    public PowerLevelRecord GetPowerLevelRecordForQuest(QuestRecord record) =>
        PowerLevelRecord.GetPowerLevelForTrophies(ReferenceTrophies(FindEntry(record)));

    public QuestRewards GetRewardsForQuest(QuestProgress progress)
    {
        QuestDifficultyLevelRecord difficulty = GetDifficultyDataForQuest(progress);
        PowerLevelRecord power = PowerLevelRecord.GetPowerLevelForTrophies(ReferenceTrophies(progress));
        return new QuestRewards(
            Coins: (int)MathF.Round(difficulty.QuestRewardMultiplierCoins * power.GoldReward),
            Xp: (int)MathF.Round(difficulty.QuestRewardMultiplierXP * power.XpReward),
            difficulty.WinTrophies,
            difficulty.LoseTrophies);
    }

    /// <summary>Hands the quest in. It leaves the log and pays its rewards in one save.</summary>
    public QuestRewards FinishQuest(QuestRecord quest)
    {
        QuestProgress entry = EntryOf(quest);
        QuestRewards rewards = GetRewardsForQuest(entry);
        PlayerState.SaveAsOne(() =>
        {
            AddOnce(CompletedQuests, quest.Name);
            NewCompletedQuests.Add(quest.Name);
            RemoveFromLog(entry);
            AddCoins(rewards.Coins, "QuestReward");
            AddTrophies(rewards.WinTrophies, "QuestReward");
            AddXp(rewards.Xp, "QuestReward");
            MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.QuestCompleted);
            MarkTutorialStepSeen(TutorialInstructionStep.QuestEnd);
            Analytics.TrackQuestEnd(quest, true, entry.attemptCount - 1, entry.trophyCountForDifficulty);
        });
        return rewards;
    }

    QuestProgress? FindEntry(QuestRecord quest) => ActiveQuests.Find(entry => entry.id == quest.Name);

    QuestProgress EntryOf(QuestRecord quest) => FindEntry(quest) ?? throw new InvalidOperationException($"'{quest.Name}' isn't in the quest log.");

    int ReferenceTrophies(QuestProgress? entry) => entry is { trophyCountForDifficulty: >= 1 } ? entry.trophyCountForDifficulty : Trophies;

    void RemoveFromLog(QuestProgress entry)
    {
        ActiveQuests.Remove(entry);
        if (IsGenerated(entry))
            CheckQuestSpawn(questWasUsed: true, questSlotWasClaimed: false);
    }

    /// <summary>By weight, among the difficulties that the hero is ready for and that the log hasn't enough of.</summary>
    QuestDifficultyLevelRecord DrawDifficulty()
    {
        string[] inLog = [.. ActiveQuests.Where(IsGenerated).Select(entry => GetDifficultyDataForQuest(entry).Difficulty)];
        QuestDifficultyLevelRecord[] candidates =
        [
            .. QuestDifficultyLevelRecord.FromCSV()
                .Where(row => Trophies + row.GeneratedQuestTrophyOffset >= (row.MinGeneratedQuestTrophies ?? int.MinValue)),
        ];
        string[] full =
        [
            .. candidates.Where(row => row.MaxAmount != null).GroupBy(row => row.Difficulty)
                .Where(rows => inLog.Count(name => name == rows.Key) >= rows.Last().MaxAmount).Select(rows => rows.Key),
        ];
        candidates = [.. candidates.Where(row => !full.Contains(row.Difficulty))];
        if (!candidates.Any(row => row.GeneratedQuestSelectionWeight > 0))
        {
            Logger.LogInformation("Quest difficulty caps reached, ignoring them.");
            candidates = QuestDifficultyLevelRecord.FromCSV();
        }
        return candidates[candidates.Select(row => row.GeneratedQuestSelectionWeight).PickWeightedRandomIndex(StaticRandom.Shared)];
    }

    static bool IsGenerated(QuestProgress entry) => QuestCollection.GetQuest<QuestRecord>(entry.id) is DynamicQuestRecord;
}
