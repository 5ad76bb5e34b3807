using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.Hero.Quests;

namespace Vantor.Hero;

// Standing goals that trophies unlock. A finished one keeps its place until the player claims it.
partial class CharacterData
{
    public const int MostLiveChallenges = 3;
    const string ChallengeReward = "ProgressChallengeReward";

    readonly List<ProgressChallengeTracker> _trackers = [];

    /// <summary>Raised when a challenge gets one step further.</summary>
    public event Action<ProgressChallengeTracker>? OnProgressTrackerUpdated;

    public IReadOnlyList<ProgressChallengeTracker> GetProgressChallengeTrackers() => _trackers;

    /// <summary>The trophies that the challenges still locked ask for, nearest first.</summary>
    public IEnumerable<int> GetFutureTrackersTrophyRequirements() =>
        UntouchedChallenges().Select(row => row.Trophies).Where(needed => needed > Trophies);

    /// <summary>Fills the free places with the next unlocked challenges.</summary>
    public void UpdateTrackers()
    {
        int freePlaces = MostLiveChallenges - _trackers.Count;
        foreach (ProgressChallengeRecord row in UntouchedChallenges().Where(row => row.Trophies <= Trophies).Take(freePlaces))
        {
            _trackers.Add(new ProgressChallengeTracker(row));
            Analytics.TrackProgressChallenge(false, _trackers[^1]);
        }
        RenewSavedTrackers();
    }

    /// <summary>The run's statistics count every attempt, challenges only successes.</summary>
    public void TrackProgress(ProgressEvent challenge, bool success)
    {
        CurrentDungeonStats.Increment(challenge, success);
        if (success)
            AdvanceTrackers(tracker => tracker.TrackProgress(challenge, OnProgressTrackerUpdated));
    }

    /// <param name="weaponType">The class of the weapon that dealt the last blow; none for a spell or a pet.</param>
    public void TrackProgressEnemy(string enemyType, Type? weaponType) =>
        AdvanceTrackers(tracker => tracker.TrackProgressEnemyDefeated(enemyType, weaponType, OnProgressTrackerUpdated));

    /// <summary>Pays the rewards, once, lets the next challenge in and saves.</summary>
    public void ClaimProgressChallenge(ProgressChallengeTracker tracker)
    {
        if (ClaimedTrackers.Contains(tracker.Trophies))
        {
            Logger.LogWarning("Challenge progress already claimed");
        }
        else
        {
            PayRewardsOf(tracker);
            ClaimedTrackers.Add(tracker.Trophies);
        }
        _trackers.Remove(tracker);
        UpdateTrackers();
        PlayerState.SaveState();
        Analytics.TrackProgressChallenge(true, tracker);
    }

    /// <summary>Brings the saved challenges to life. Each must have its row in the table.</summary>
    public void OnActiveTrackersDeserialized()
    {
        _trackers.Clear();
        foreach (ProgressTrackerState saved in ActiveTrackers)
            _trackers.Add(new(ProgressChallengeRecord.FromCSV().Single(row => row.Trophies == saved.identifier), saved.progress));
    }

    IEnumerable<ProgressChallengeRecord> UntouchedChallenges() => ProgressChallengeRecord.FromCSV()
        .ExceptBy([.. ClaimedTrackers, .. _trackers.Select(tracker => tracker.Trophies)], row => row.Trophies)
        .OrderBy(row => row.Trophies);

    void AdvanceTrackers(Action<ProgressChallengeTracker> advance)
    {
        _trackers.ForEach(advance);
        RenewSavedTrackers();
    }

    void RenewSavedTrackers() => ActiveTrackers = [.. _trackers.Select(tracker => new ProgressTrackerState(tracker.Trophies, tracker.Progress))];

    void PayRewardsOf(ProgressChallengeTracker tracker)
    {
        static void Pay(int tokens, Func<int, string, int> add)
        {
            if (tokens != 0)
                add(tokens, ChallengeReward);
        }

        AddXp(tracker.RewardXp, ChallengeReward);
        Pay(tracker.RewardReviveTokens, AddReviveTokens);
        Pay(tracker.RewardQuestSpeedupTokens, AddQuestSpeedupTokens);
        Pay(tracker.RewardShopRefreshTokens, AddShopRefreshTokens);
        Pay(tracker.RewardDungeonEscapeTokens, AddDungeonEscapeTokens);
        Pay(tracker.RewardSkillRerollTokens, AddSkillRerollTokens);
    }
}
