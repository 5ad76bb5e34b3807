/*
 * Checks the toasts that announce progress in a challenge and the rows that offer its reward, both
 * inside the dungeon HUD. Toasts are fed either through the hero's tracked progress or directly
 * with trackers made by Chests, and the tests then step through filling, resting and leaving by
 * running game time. Displayed text is compared as a whole, so a duplicate or missing toast shows
 * up too.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;

namespace Vantor.Tests.Interface.Dungeon.Hud;

public sealed class ChallengeTests() : HudTest(DungeonUI.DungeonTemplate)
{
    /// <summary>
    /// Hidden objects are searched as well, so the container is found even while it is inactive.
    /// </summary>
    ProgressChallengeNotificationContainer Toasts => Hud.Object.Find<ProgressChallengeNotificationContainer>(hiddenToo: true)!;

    [Fact]
    public void A_challenge_of_the_hero_that_advances_gets_a_toast()
    {
        Hero.AddTrophies(1, "Test");

        Hero.TrackProgressEnemy("skeleton", weaponType: null);
        Game.Run(seconds: 1.5f);

        Assert.Equal("Defeat 12 enemies 1/12", TextOf(Toasts.Object));
    }

    /// <summary>
    /// 1/32 is exact in binary, so sixteen frames add up to precisely 0.5 and the fill ends on a
    /// frame. 1/60 is rounded, so its sum need not meet the duration exactly.
    /// </summary>
    [Theory]
    [InlineData(1 / 60f, 0.6f)]
    [InlineData(1 / 32f, 0.5f)]   // a frame ends exactly with the bar
    public void The_last_step_fills_the_bar_and_puts_a_check_mark_in_place_of_the_count(float step, float fillSeconds)
    {
        (Game.Step, UITweakable.Instance) = (step, UITweakable.Instance with { ProgressChallengeProgressBarDuration = fillSeconds });

        Toasts.UpdateProgress(Chests(5, of: 5));
        Game.Run(seconds: 0.5f);
        // The tracker already stands at 5, but the toast starts from the step before and still
        // reads 4/5 while the bar fills.
        Assert.Equal("Open 5 4/5", TextOf(Toasts.Object));
        Game.Run(seconds: 1);

        Assert.Equal("Open 5", TextOf(Toasts.Object));
        Assert.True(Part("Done").IsActiveInWorld);
    }

    [Fact]
    public void A_toast_comes_at_once_but_behind_what_stops_the_world()
    {
        Game.Strike(Key.B);
        Game.Run(seconds: 1);

        Toasts.UpdateProgress(Chests(1, of: 3));
        Game.RunFrame();

        Assert.Equal("Open 3 0/3", TextOf(Toasts.Object));
        // The toast does not wait for the modal to close; it appears within one frame, but on a
        // canvas that lies behind it.
        Assert.True(Game.Pointer.IsBehindModal(((Element)Toasts.Object).Canvas));
    }

    [Fact]
    public void A_fourth_toast_waits_until_one_has_left_and_not_until_the_hud_is_hidden()
    {
        // Different amounts make four separate challenges. Three fit, the newest listed first, and
        // the one of 5 has to queue.
        for (int amount = 2; amount <= 5; amount++)
            Toasts.UpdateProgress(Chests(1, of: amount));
        Game.Run(seconds: 1.5f);
        // Hiding the HUD for a frame must neither drop the visible toasts nor lose the waiting
        // one.
        Hud.Object.IsActive = false;
        Game.RunFrame();
        Hud.Object.IsActive = true;
        Game.RunFrame();
        Assert.Equal("Open 4 1/4 Open 3 1/3 Open 2 1/2", TextOf(Toasts.Object));

        Game.Run(seconds: 4.5f);
        Assert.Equal("Open 5 1/5", TextOf(Toasts.Object));
        Game.Run(seconds: 4);

        Assert.Equal("", TextOf(Toasts.Object));
    }

    [Theory]
    [InlineData(0.5f)]   // filling
    [InlineData(3.55f)]   // leaving
    public void A_further_step_reuses_the_toast(float secondsLater)
    {
        ProgressChallengeTracker chests = Chests(0, of: 9);
        chests.TrackProgress(ProgressEvent.Chest, Toasts.UpdateProgress);
        Game.Run(secondsLater);

        // The second step arrives while the first toast is filling or already leaving. The same
        // toast has to take it and return to full opacity, not stand beside a new one.
        chests.TrackProgress(ProgressEvent.Chest, Toasts.UpdateProgress);
        Game.Run(seconds: 2);

        Assert.Equal("Open 9 2/9", TextOf(Toasts.Object));
        Assert.Equal(1, Part("Challenge toast").Opacity);
    }

    [Theory]
    [InlineData(3, true, "3/10 {0}", false)]
    [InlineData(12, true, "10/10 {0} Claim", true)]
    [InlineData(10, false, "10/10 Rewards: {0}", false)]
    public void A_row_offers_its_reward_only_when_it_is_done_and_may_be_claimed(int progress, bool isClaimable, string text, bool canClaim)
    {
        ProgressChallengeItem row = Hud.Object.Create(ProgressChallengeItem.Template);
        // Locking the row first proves that Configure clears everything the locked state had set.
        row.ConfigureLocked();

        row.Configure(Chests(progress, of: 10), isClaimable);

        // Progress beyond the goal is capped in the text: 12 of 10 reads 10/10.
        Assert.Equal("Open 10 " + string.Format(text, """50<sprite name="XP">2<sprite name="TokenRevive">"""), TextOf(row.Object));
        Assert.Equal(canClaim, row.ClaimButton.CanInteract);
    }

    [Fact]
    public void A_row_that_becomes_locked_names_its_trophies_and_can_no_longer_be_claimed()
    {
        ProgressChallengeItem row = Hud.Object.Create(ProgressChallengeItem.Template);
        row.Configure(Chests(10, of: 10), isClaimable: true);

        // The row was claimable a moment ago, so locking it has to switch the claim button off
        // again.
        row.ConfigureLocked(requirement: 20);

        Assert.Equal("""New challenge unlocks at 20<sprite name="Trophy">""", TextOf(row.Object));
        Assert.False(row.ClaimButton.CanInteract);
    }

    /// <summary>
    /// Replaces the goal, text and rewards of a real record, so that expected texts do not hang on
    /// the game data. Progress is passed on as it is and may exceed the amount.
    /// </summary>
    static ProgressChallengeTracker Chests(int progress, int of) => new(ProgressChallengeRecord.FromCSV()[0] with
    {
        Challenge = "Chest",
        Amount = of,
        DescriptionTemplate = "Open {0}",
        RewardXp = 50,
        RewardReviveTokens = 2,
        RewardSkillRerollTokens = 1,
    }, progress);
}
