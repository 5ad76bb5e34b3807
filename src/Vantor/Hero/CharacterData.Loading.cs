/*
 * Brings a loaded hero into line with the current tables, so that later lookups by level, quest or
 * challenge find their rows. FitToTables runs the steps one after another, and each writes the
 * fitted values straight back into the hero. Numbers are brought into a range, while quests and
 * challenges without a row are reported through the Fitting and left out. FitChallenges corrects
 * only the saved ActiveTrackers, so OnActiveTrackersDeserialized must build the live trackers
 * after it.
 */
using Vantor.GameData;
using Vantor.Hero.Quests;
using Vantor.Hero.Saving;

namespace Vantor.Hero;

// A save may be older than the tables that it points into, and may hold any number at all.
partial class CharacterData
{
    /// <summary>Drops what the tables don't know and brings each number into its range, so that the rest of the hero can be played.</summary>
    internal void FitToTables(Fitting fit)
    {
        Avatar = fit.Between(Avatar, 0, HeroLook.All.Count - 1);
        Trophies = fit.Between(Trophies, 0, PowerLevelRecord.MaxTrophies);
        FitLevel(fit);
        FitMasteries(fit);
        FitBalances(fit);
        FitCounts(fit);
        FitShops(fit);
        FitQuestLog(fit);
        FitChallenges(fit);
    }

    void FitLevel(Fitting fit)
    {
        XpLevelRecord[] levels = XpLevelRecord.FromCSV();
        (int Level, int Health, int Mana) saved = (XpLevel, BaseHealth, BaseMana);
        // Comes before the experience, whose limit is looked up by this level.
        XpLevel = fit.Between(XpLevel, 1, XpLevelRecord.LastLevel);
        // The ceiling is the highest health in the whole table, not that of the hero's level, so a
        // saved value that differs from its own row can stay.
        BaseHealth = fit.Between(BaseHealth, 1, levels.Max(row => row.Health));
        BaseMana = fit.Between(BaseMana, 0, levels.Max(row => row.Mana));
        // One value out of range replaces both base values with those of the fitted level. If the
        // table ends at 50, a saved level of 60 becomes 50 and takes that row's health and mana.
        if (saved != (XpLevel, BaseHealth, BaseMana))
            TakeBaseValuesOfLevel();

        // On the last level experience piles up without end.
        XpWithinLevel = fit.Between(XpWithinLevel, 0, XpLevel == XpLevelRecord.LastLevel ? int.MaxValue : XpLevelRecord.GetLevel(XpLevel).XpForLevel);
    }

    void FitMasteries(Fitting fit)
    {
        foreach ((MasteryType mastery, int first) in StartingMasteries())
        {
            // Appending the starting level keeps Max from throwing for a mastery without books,
            // and keeps the upper limit from falling below the lower. Books of levels 2 to 5 and a
            // start of 1 allow 1 to 5.
            int last = BookRecord.FromCSV().Where(book => book.MasteryType == mastery).Select(book => book.Level).Append(first).Max();
            _learned[mastery] = fit.Between(_learned[mastery], first, last, $"The level of {mastery}");
            _found[mastery] = fit.Between(_found[mastery], first, last, $"The highest book of {mastery}");
        }
    }

    void FitBalances(Fitting fit)
    {
        Coins = fit.Balance(Coins);
        WeaponMasteryPoints = fit.Balance(WeaponMasteryPoints);
        SpellMasteryPoints = fit.Balance(SpellMasteryPoints);
        SkillPoints = fit.Balance(SkillPoints);
        ReviveTokens = fit.Balance(ReviveTokens);
        QuestSpeedupTokens = fit.Balance(QuestSpeedupTokens);
        ShopRefreshTokens = fit.Balance(ShopRefreshTokens);
        DungeonEscapeTokens = fit.Balance(DungeonEscapeTokens);
        SkillRerollTokens = fit.Balance(SkillRerollTokens);
    }

    void FitCounts(Fitting fit)
    {
        SessionCount = fit.Count(SessionCount);
        DungeonAttemptCount = fit.Count(DungeonAttemptCount);
        DungeonsCompleted = fit.Count(DungeonsCompleted);
        ToxicologySkillChecksDoneCount = fit.Count(ToxicologySkillChecksDoneCount);
        LockPickSkillChecksDoneCount = fit.Count(LockPickSkillChecksDoneCount);
        ForceDoorSkillChecksDoneCount = fit.Count(ForceDoorSkillChecksDoneCount);
        TimeSpentInGameMillis = fit.Between(TimeSpentInGameMillis, 0, long.MaxValue);
    }

    void FitShops(Fitting fit)
    {
        // Must be fitted before LastShopItemRollPowerLevel, whose lower limit is 0 for a time of 0
        // and otherwise 1.
        LastShopItemRollTime = fit.Time(LastShopItemRollTime);
        LastBaitShopItemRollTime = fit.Time(LastBaitShopItemRollTime);
        LastPetFoodShopItemRollTime = fit.Time(LastPetFoodShopItemRollTime);
        LastPetFeedingRollTime = fit.Time(LastPetFeedingRollTime);
        ShopRollsCount = fit.Count(ShopRollsCount);

        // Only a shop that has never had goods is without a level.
        LastShopItemRollPowerLevel = fit.Between(LastShopItemRollPowerLevel, LastShopItemRollTime == 0 ? 0 : 1, XpLevelRecord.LastLevel);
    }

    void FitQuestLog(Fitting fit)
    {
        _questSlots.FitToTables(fit);
        // Loops over a copy, because removing from the list while enumerating it would throw.
        foreach (QuestProgress entry in ActiveQuests.ToArray())
        {
            // Has no real lower limit: ReferenceTrophies reads anything below 1 as the hero's own
            // trophies.
            entry.trophyCountForDifficulty = fit.Between(entry.trophyCountForDifficulty, int.MinValue, PowerLevelRecord.MaxTrophies);
            entry.attemptCount = fit.Count(entry.attemptCount);
            if (QuestCollection.FromCSV().Any(quest => quest.Name == entry.id))
                continue;
            fit.LeaveOut($"The quest '{entry.id}' no longer exists.");
            // Not done through RemoveFromLog, which would look up the very quest that is missing
            // from the table.
            ActiveQuests.Remove(entry);
            if (entry.id == _unfinishedLevelName)
                CloseRun();
        }
    }

    void FitChallenges(Fitting fit)
    {
        List<ProgressTrackerState> fitted = [];
        foreach (ProgressTrackerState saved in ActiveTrackers)
        {
            // Matches exactly one row; none or several drop the challenge, since the Single in
            // OnActiveTrackersDeserialized would throw on either.
            if (ProgressChallengeRecord.FromCSV().Where(row => row.Trophies == saved.identifier).ToArray() is [var challenge])
                fitted.Add(saved with { progress = fit.Between(saved.progress, 0, challenge.Amount) });
            else
                fit.LeaveOut($"The challenge for {saved.identifier} trophies no longer exists.");
        }
        ActiveTrackers = fitted;
    }
}
