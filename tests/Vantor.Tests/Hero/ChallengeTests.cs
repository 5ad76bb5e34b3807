/*
 * Tests progress challenges, first on a lone tracker and then through the hero, with a save and
 * reload in between. Trophies both unlock the challenges and serve to tell them apart.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Quests;

namespace Vantor.Tests.Hero;

public sealed class ChallengeTests : HeroTest
{
    static IEnumerable<int> Live => Hero.GetProgressChallengeTrackers().Select(tracker => tracker.Trophies);

    /// <summary>
    /// Of the four deeds below, "Enemy" counts all three kills, "wolf" the two wolves and "Bow" the
    /// one kill with a bow. "Wolf" gets nothing, because case matters.
    /// </summary>
    [Theory]
    [InlineData("Enemy", 3)]
    [InlineData("wolf", 2)]
    [InlineData("Wolf", 0)]
    [InlineData("Bow", 1)]
    [InlineData("Staff", 0)]
    [InlineData("Lockpick", 1)]
    [InlineData("Chest", 0)]
    public void A_challenge_counts_only_its_own_kind_of_deed(string goal, int progress)
    {
        var tracker = new ProgressChallengeTracker(ProgressChallengeRecord.FromCSV()[0] with { Challenge = goal });

        tracker.TrackProgressEnemyDefeated("wolf", typeof(Bow), null);
        tracker.TrackProgressEnemyDefeated("wolf", null, null);
        tracker.TrackProgressEnemyDefeated("bat", typeof(Sword), null);
        tracker.TrackProgress(ProgressEvent.LockPick, null);

        Assert.Equal(progress, tracker.Progress);
        Assert.True(Game.Assets.Has(tracker.GetSprite()!));
    }

    [Fact]
    public void Progress_takes_successes_stops_at_the_goal_and_is_saved()
    {
        Hero.AddTrophies(2, Reason);
        List<int> heard = [];
        Hero.OnProgressTrackerUpdated += tracker => heard.Add(tracker.Progress);

        // One failure and three successes: the statistics count 4 tries and 3 successes, but
        // listeners hear only 1 and 2, as the goal is 2 chests.
        foreach (bool success in new[] { false, true, true, true })
            Hero.TrackProgress(ProgressEvent.Chest, success);
        DungeonAttemptStats stats = Hero.CurrentDungeonStats;
        PlayerState.SaveState();
        Reload();

        Assert.Equal([1, 2], heard);
        Assert.Equal((4, 3), (stats.GetUsedCount(ProgressEvent.Chest), stats.GetSucceededCount(ProgressEvent.Chest)));
        Assert.Equal("Open 2 chests", Hero.GetProgressChallengeTrackers().Single(tracker => tracker.IsFinished).GetDescription());
        Assert.Equal((1, 0), Hero.QuestLogNotificationCounts);
    }

    [Fact]
    public void A_claim_pays_once_and_lets_the_next_challenge_in_for_good()
    {
        int[] table = [.. ProgressChallengeRecord.FromCSV().Select(row => row.Trophies).Order()];
        // Enough trophies for the first five rows, yet only three are live. Rows 3 and 4 wait for
        // a place, and the rest are still in the future.
        Hero.AddTrophies(table[4], Reason);
        Assert.Equal(table[..3], Live);
        Assert.Equal(table[5..], Hero.GetFutureTrackersTrophyRequirements());
        ProgressChallengeTracker first = Hero.GetProgressChallengeTrackers()[0];

        Hero.ClaimProgressChallenge(first);
        Reload();
        // The second claim, after a reload, must pay nothing and move no further row in.
        Hero.ClaimProgressChallenge(first);

        Assert.Equal(table[1..4], Live);
        Assert.Equal((first.RewardXp, 1), (Hero.XpWithinLevel, Hero.ReviveTokens));
    }
}
