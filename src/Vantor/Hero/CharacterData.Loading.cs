using Vantor.GameData;
using Vantor.Hero.Quests;

namespace Vantor.Hero;

// A save may be older than the tables that it points into.
partial class CharacterData
{
    /// <summary>Drops or lowers what the tables no longer know, so that the rest of the hero can be played.</summary>
    /// <param name="report">Hears a sentence for each change.</param>
    internal void FitToTables(Action<string> report)
    {
        if (XpLevel > LastXpLevel)
        {
            report($"Level {XpLevel} lies beyond the experience table.");
            AddLevels(LastXpLevel - XpLevel);
        }
        if (Trophies > PowerLevelRecord.MaxTrophies)
        {
            report($"{Trophies} trophies lie beyond the table of power levels.");
            Trophies = PowerLevelRecord.MaxTrophies;
        }
        FitQuestLog(report);
        foreach (ProgressTrackerState saved in ActiveTrackers.ToArray())
        {
            if (ProgressChallengeRecord.FromCSV().Count(row => row.Trophies == saved.identifier) == 1)
                continue;
            report($"The challenge for {saved.identifier} trophies no longer exists.");
            ActiveTrackers.Remove(saved);
        }
    }

    void FitQuestLog(Action<string> report)
    {
        foreach (QuestProgress entry in ActiveQuests.ToArray())
        {
            entry.trophyCountForDifficulty = Math.Min(entry.trophyCountForDifficulty, PowerLevelRecord.MaxTrophies);
            if (QuestCollection.FromCSV().Any(quest => quest.Name == entry.id))
                continue;
            report($"The quest '{entry.id}' no longer exists.");
            ActiveQuests.Remove(entry);
            if (entry.id == _unfinishedLevelName)
                CloseRun();
        }
    }
}
