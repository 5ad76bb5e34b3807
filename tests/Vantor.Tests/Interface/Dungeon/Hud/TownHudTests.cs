/*
 * Checks the HUD of the town: the counters for coins and trophies, the badges on the bottom bar,
 * and the bar's own behaviour. The first tests set values on the HUD and read the texts. The later
 * ones start one of the bar's asynchronous methods without waiting for it, then send keys, drags
 * or a cancellation and look at where the bar ends up. The quest countdown also moves the game's
 * clock by hand.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Dungeon.Hud;
using static Vantor.Interface.Dungeon.Hud.BottomBar;

namespace Vantor.Tests.Interface.Dungeon.Hud;

public sealed class TownHudTests() : HudTest(DungeonUI.CityTemplate)
{
    BottomBar Bar => Hud.CityBottomBar!;

    /// <summary>
    /// The label groups thousands with commas, which int.Parse refuses by default, so 600,000 is
    /// read as 600000.
    /// </summary>
    int CoinsShown => int.Parse(TextOf(Part("Coins")).Replace(",", ""));

    [Theory]
    [InlineData(100, 160)]
    [InlineData(160, 100)]
    [InlineData(600_000, 600_001)]
    [InlineData(2_000_000_000, 0)]
    public void Coins_roll_to_their_target_in_time_and_never_past_it(int from, int to)
    {
        Hud.InitCoins(from, hideUntilFirstChange: true);
        Game.RunFrame();
        Assert.False(Part("Coins").IsActive);

        // The cases cover a rise, a fall, a step of one among large numbers, where rounding shows,
        // and a fall from near the upper limit of int, where overflow would.
        Hud.Coins = to;
        List<int> seen = [];
        // Samples each frame until just past the set duration, so the last sample must be the
        // target.
        for (float seconds = 0; seconds < PlayerTweakable.Instance.CoinChangeDuration + 0.05f; seconds += Game.Step)
        {
            Game.RunFrame();
            seen.Add(CoinsShown);
        }

        Assert.All(seen, coins => Assert.InRange(coins, Math.Min(from, to), Math.Max(from, to)));
        // Halfway the target must not show yet. From 600,000 to 600,001 this means that the old
        // number still stands.
        Assert.NotEqual(to, seen[seen.Count / 2]);
        Assert.Equal(to, seen[^1]);
    }

    [Fact]
    public void No_trophies_are_a_number_too()
    {
        Hud.Trophies = 0;

        Assert.Equal("0", TextOf(Part("Trophies")));
    }

    [Theory]
    [InlineData(5, 2, "Unlock! 2")]
    [InlineData(5, 0, "New! 5")]
    [InlineData(0, 0, "")]
    public void Masteries_to_unlock_go_before_new_books(int books, int claimable, string badge)
    {
        // Puts a badge up first, so the case with two zeros proves that it is taken away again.
        Hud.SetMasteriesCounter(1, 1);
        Hud.SetMasteriesCounter(books, claimable);

        Assert.Equal(badge, TextOf(Bar.MasteryButton.Notification.Object));
    }

    [Theory]
    [InlineData(3, 1, 2, "Claim! 1 Quests (3) J")]
    [InlineData(3, 0, 2, "New! 2 Quests (3) J")]
    [InlineData(3, 0, 0, "Quests (3) J")]
    public void The_quests_button_tells_what_is_in_the_log(int quests, int claimable, int fresh, string text)
    {
        // Claimable quests go before new ones: with 1 and 2 the badge says Claim! 1, and the 2
        // isn't mentioned. The J at the end is the key that opens the log.
        Hud.SetQuestCounter(quests, (claimable, fresh), allowTimedCallback: true);

        Assert.Equal(text, TextOf(Bar.QuestLogButton));
    }

    [Fact]
    public void An_empty_log_counts_down_to_its_next_quest_and_fetches_it()
    {
        new Prototypes.SampleHero { Trophies = 30, QuestSlots = 1, RunsWon = 6 }.Apply();
        Hero.CheckQuestSpawn(questWasUsed: false, questSlotWasClaimed: false);
        // Finishes quests until none is active, as only an empty log shows the countdown.
        while (Hero.ActiveQuests is [var entry, ..])
            Hero.FinishQuest(QuestCollection.GetQuest<QuestRecord>(entry.id));
        // Sets the clock ten minutes before the next quest is due, so the button must read exactly
        // 10:00.
        Game.Now = Hero.GetNextQuestSpawnTime() - TimeSpan.FromMinutes(10);

        Hud.SetQuestCounter(0, (0, 0), allowTimedCallback: true);
        Assert.Equal("10:00", TextOf(Bar.QuestLogButton.Face));
        Game.Now += TimeSpan.FromMinutes(10);
        // The clock has jumped to the due time, but the HUD needs frames to notice it and fetch
        // the quest.
        Game.Run(seconds: 1.1f);

        Assert.NotEmpty(Hero.ActiveQuests);
        Assert.Contains($"({Hero.ActiveQuests.Count})", TextOf(Bar.QuestLogButton));
    }

    [Theory]
    [InlineData(Selection.Town, Key.H, Selection.Hero)]
    [InlineData(Selection.Town, Key.K, Selection.Mastery)]
    [InlineData(Selection.Hero, Key.J, Selection.Quests)]
    [InlineData(Selection.Hero, Key.H, Selection.Town)]
    [InlineData(Selection.Quests, Key.T, Selection.Town)]
    [InlineData(Selection.Quests, Key.Escape, Selection.Town)]
    [InlineData(Selection.Town, Key.T, null)]
    [InlineData(Selection.Town, Key.Escape, null)]
    public void Keys_choose_tabs_and_the_open_tab_leads_back_to_the_town(Selection open, Key key, Selection? chosen)
    {
        // Also tells the bar which tab is open, and the meaning of a key depends on that: H opens
        // the hero from the town but leads back when the hero is open.
        Bar.SetHighlightedButtonInstant(open);
        Task<Selection> poll = Bar.PollButtonsAsync(Hud.Token);

        Strike(key);

        // A poll that is still waiting counts as no choice, which the cases write as null.
        Assert.Equal(chosen, poll.IsCompleted ? Game.RunUntilDone(poll) : null);
        // Escape has two meanings: on another tab it leads back to the town, and only in the town
        // does it open the settings.
        Assert.Equal((open, key) == (Selection.Town, Key.Escape), Shows<SettingsPopup>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_highlight_ends_under_the_chosen_button_even_if_its_slide_is_cut_short(bool isCancelled)
    {
        using var slide = new CancellationTokenSource();
        Bar.AnimateChangeHighlightedButtonAsync(Selection.Quests, slide.Token).Drop();
        Game.Run(seconds: 0.1f);
        // Catches the slide on its way, at about 44 percent of the lift, so the cancellation below
        // really cuts it short. A negative shift is upwards.
        Assert.Equal(-0.44f * Bar.Lift, Bar.QuestLogButton.Face.Shift.Y, 2.5);

        // A cancelled slide must still put the highlight and both buttons in their final places,
        // or they would stay between two tabs.
        if (isCancelled)
            slide.Cancel();
        Game.Run(seconds: 0.3f);

        Assert.Equal(Bar.QuestLogButton.MiddleInWindow.X, Part("Highlight").MiddleInWindow.X, 0.01);
        Assert.Equal((-Bar.Lift, 0), (Bar.QuestLogButton.Face.Shift.Y, Bar.TownButton.Face.Shift.Y));
    }

    [Theory]
    [InlineData(HideNavBar.DuringDragMoving, Selection.Town, true)]
    [InlineData(HideNavBar.DuringDragMoving, Selection.Quests, false)]
    [InlineData(HideNavBar.Never, Selection.Town, false)]
    public void The_bar_ducks_after_a_second_of_dragging_and_comes_back(HideNavBar rule, Selection tab, bool ducks)
    {
        Bar.HideBarRule = rule;
        Bar.SetHighlightedButtonInstant(tab);
        // No player is needed for the rules tried here, so none is given.
        Bar.AnimateBarAsync(Hud, player: null!, Hud.Token).Drop();
        Game.Pointer.MoveTo(Game.WindowSize / 2);

        Game.Pointer.Press(isSure: true);
        // Just short of a second nothing may move yet. By the next check the pointer has been held
        // for 1.9 seconds.
        Game.Run(seconds: 0.9f);
        Assert.Equal(0, ((Element)Bar.Object).Shift.Y);
        Game.Run(seconds: 1);
        Assert.Equal(ducks, Bar.TownButton.Face.BoxOnScreen.Corner.Y > 1080);
        Game.Pointer.Release();
        Game.Run(seconds: 1);

        Assert.Equal(0, ((Element)Bar.Object).Shift.Y);
    }
}
