/*
 * Plays the quest log as a player would: it reads rows, claims slots and rewards, hands in quests,
 * and leaves by key or by cancelling. A test first shapes the hero with Accept, EmptyTwoSlots or
 * PlaceGiver, then calls Open, which starts the log and returns its task while the log is still
 * showing. That task ends with the giver to walk to, with null when the idle log is cancelled, or
 * as cancelled when a popup was open above it. Where a result has to last, the hero is checked
 * after Reload.
 */
using Vantor.GameData;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Quests;

namespace Vantor.Tests.Interface.Screens.Quests;

public sealed class QuestLogTests : QuestScreenTest
{
    /// <summary>
    /// Raised by the callback that Open hands to the log, so it shows whether a claimed quest was
    /// announced exactly once.
    /// </summary>
    int _questsFinished;

    /// <summary>
    /// The trophy sprite is cut out of the text, so that expected notes can be written as plain
    /// words.
    /// </summary>
    string[] Notes => [.. All<NoticeRow>().Select(row => row.Text.Replace(RichText.Sprite("Trophy"), ""))];

    [Fact]
    public void Finished_quests_lead_and_pulse_and_special_ones_lead_only_the_open()
    {
        // Accepted in the order open notice, finished special, open special, finished notice. The
        // finished two must come first with the notice ahead of the special one, so being special
        // gives no lead there; among the open two it does. Neither the order of acceptance nor a
        // plain sort by kind would pass.
        QuestRecord[] special = [.. QuestCollection.FromCSV().OfType<SpecialQuestRecord>()];
        Accept(Notices[0]);
        Accept(special[0], isDone: true);
        Accept(special[1]);
        Accept(Notices[1], isDone: true);

        Open();

        Assert.Equal([Notices[1].Name, special[0].Name, special[1].Name, Notices[0].Name], All<QuestMenuItem>().Select(row => row.Name));
        Assert.Equal([true, true, false, false], All<QuestMenuItem>().Select(row => row.IsHighlighted));
        Reload();
        // Having been shown in the log is enough to lose the mark of a new quest, and that has to
        // survive the reload.
        Assert.Equal([false, false, false, false], Hero.ActiveQuests.Select(entry => entry.isNew));
    }

    [Fact]
    public void Enter_opens_the_first_quest()
    {
        Accept(Notices[0]);
        Accept(Notices[1]);
        Open();

        Game.Strike(Key.Enter);
        Game.Run(seconds: 0.5f);

        Assert.Contains(Notices[0].Info.QuestPopupText, Texts);
    }

    [Fact]
    public void The_log_opens_with_the_slot_to_claim_in_view()
    {
        Hero.AddTrophies(300, Reason);
        // Five rows stand above the slot, so its button is only within reach of the pointer if the
        // log scrolls to it on opening.
        Array.ForEach(Notices[..5], notice => Accept(notice));

        Open();

        Assert.True(Game.Pointer.CanReach(All<QuestSlot>()[0].ClaimButton));
    }

    [Fact]
    public void A_new_hero_is_told_the_trophies_at_which_his_three_challenges_open()
    {
        // Copied into an array before trophies are added, because a requirement that has been met
        // would no longer count as a future one.
        int[] promised = [.. Hero.GetFutureTrackersTrophyRequirements().Take(3)];

        Assert.All(promised.Index(), place =>
        {
            // AddTrophies takes a difference, so the trophies already held are subtracted to land
            // exactly on the promised number.
            Hero.AddTrophies(place.Item - Hero.Trophies, Reason);
            Assert.Equal(place.Index + 1, Hero.GetProgressChallengeTrackers().Count);
        });
    }

    [Fact]
    public void A_claimed_slot_pays_once_and_brings_a_quest()
    {
        // With 25 trophies two slots can be claimed, and the third still asks for 30.
        Hero.AddTrophies(25, Reason);
        Open();
        Assert.Equal(["New Quest Slot", "New Quest Slot", "Reach 30 to open this Quest Slot"], Notes[..3]);

        PushButton claim = All<QuestSlot>()[0].ClaimButton;
        Game.Click(claim);
        // The second click goes to the same spot with no time run in between, as in a double
        // click. One claimed slot and 15 XP at the end show that it did not pay again.
        Game.ClickAt(claim.MiddleInWindow);
        Game.Run(seconds: 1);

        Assert.Equal(["New Quest Slot", "Reach 30 to open this Quest Slot"], Notes[..2]);
        Assert.True(Assert.Single(All<QuestMenuItem>()).IsHighlighted);
        Reload();
        Assert.Equal((1, 15), (Hero.QuestSlotClaimedCount, Hero.XpWithinLevel));
    }

    [Fact]
    public void Empty_slots_count_down_one_after_the_other_and_fill_by_themselves()
    {
        EmptyTwoSlots();
        Open();
        // The last digit is left open because the clock has already run a little while the log
        // opened. The second slot is due eight minutes after the first, not at the same time.
        Assert.Matches("^New quest in 00:07:5.$", Notes[1]);
        Assert.Matches("^New quest in 00:15:5.$", Notes[2]);

        // Eight minutes are enough for the first slot to fill but not the second, whose countdown
        // has come down from 15 minutes to 7.
        Wait(minutes: 8);
        Game.Run(seconds: 0.5f);

        Assert.Single(All<QuestMenuItem>());
        Assert.Single(Notes, note => note.StartsWith("New quest in 00:07", StringComparison.Ordinal));
    }

    [Fact]
    public void A_token_brings_the_next_quest_and_without_one_the_button_is_dead()
    {
        EmptyTwoSlots();
        // Adding one minus the present number leaves exactly one token, whatever the hero started
        // with.
        Hero.AddQuestSpeedupTokens(1 - Hero.QuestSpeedupTokens, Reason);
        Open();

        Click("Now");

        // The second slot is still empty and keeps its button, but the only token is spent.
        Assert.False(All<QuestSpeedupItem>()[0].Button.CanInteract);
        Reload();
        Assert.Equal((1, 0), (Hero.ActiveQuests.Count, Hero.QuestSpeedupTokens));
    }

    [Fact]
    public void A_finished_challenge_stops_the_quests_pulsing_until_it_is_claimed()
    {
        Hero.AddTrophies(15, Reason);
        Hero.UpdateTrackers();
        ProgressChallengeTracker chests = Hero.GetProgressChallengeTrackers().First(one => one.Challenge == ProgressEvent.Chest);
        // Asks the tracker itself when it is done, so the test doesn't depend on how many chests
        // the challenge wants.
        while (!chests.IsFinished)
            Hero.TrackProgress(ProgressEvent.Chest, success: true);
        Accept(Notices[0]);
        Open();
        Assert.Same(chests, All<ProgressChallengeItem>()[0].Tracker);
        Assert.False(All<QuestMenuItem>()[0].IsHighlighted);

        Click("Claim");

        Assert.Equal(chests.RewardXp, Hero.XpWithinLevel);
        Assert.True(All<QuestMenuItem>()[0].IsHighlighted);
        // A row that shrinks or grows while the list closes up must be back at full height once
        // the claim has come to rest.
        Assert.All(All<ProgressChallengeItem>(), row => Assert.Equal(1, row.Object.Scale.Y, tolerance: 0.001));
    }

    [Fact]
    public void A_claimed_quest_pays_what_its_row_promised()
    {
        // Promise and purse are both noted before the claim, since claiming takes the quest out of
        // the log and changes the coins.
        QuestRewards promised = Hero.GetRewardsForQuest(Accept(Notices[0], isDone: true));
        int coins = Hero.Coins;
        Open();

        Click("Claim");
        Game.Run(seconds: 0.5f);
        Assert.Equal([$"{promised.Coins}", $"{promised.Xp}", $"{promised.WinTrophies}"], All<RewardCard>().Select(card => card.Text));
        Click("Continue");

        Assert.Equal((coins + promised.Coins, 1), (Hero.Coins, _questsFinished));
        Assert.False(Shows<QuestMenuItem>());
        Assert.Contains("Challenges", Texts);
    }

    [Fact]
    public void A_special_quest_is_handed_in_at_its_giver()
    {
        Accept(SpecialQuest, isDone: true);
        QuestEncounter giver = PlaceGiver(trophiesToPass: 0);
        Task<QuestEncounter?> log = Open();
        Assert.Contains(SpecialQuest.Info.MissionText, Texts);

        Click("Hand in");

        Assert.Same(giver, Game.RunUntilDone(log));
        // The log only sends the hero to the giver; the quest stays in his list and is not
        // completed here.
        Assert.Single(Hero.ActiveQuests);
    }

    [Fact]
    public void A_giver_out_of_reach_doesnt_cost_the_reward()
    {
        // The log looks for the giver in vain and writes this message, which is therefore expected
        // in this test.
        Game.Tolerated = ["Couldn't find encounter for quest"];
        Accept(SpecialQuest, isDone: true);
        // The hero lacks the 999 trophies, so there is nobody to walk to, and the log has to pay
        // the quest out on the spot.
        PlaceGiver(trophiesToPass: 999);
        Open();

        Click("Hand in");

        Assert.True(Shows<QuestEndWinPopup>());
        Assert.True(Hero.HasCompletedQuest(SpecialQuest));
    }

    /// <summary>
    /// The prompt needs both conditions: the trophies to reach the giver, and a quest from him that
    /// isn't in the log yet. The second case breaks the first condition, the third case the other.
    /// </summary>
    [Theory]
    [InlineData(0, false, true)]
    [InlineData(999, false, false)]
    [InlineData(0, true, false)]
    public void The_log_points_at_a_giver_who_can_be_reached_and_has_something_new(int trophiesToPass, bool isAccepted, bool points)
    {
        PlaceGiver(trophiesToPass);
        if (isAccepted)
            Accept(SpecialQuest);

        Open();

        Assert.Equal(points, All<NoticeRow>()[0].Name == "Prompt");
    }

    [Fact]
    public void Cancelled_while_idle_it_returns_nobody()
    {
        Task<QuestEncounter?> log = Open();

        Caller.Cancel();

        // Cancelling the idle log is an ordinary end with an empty result, unlike cancelling with
        // a popup open above it, where the task itself ends as cancelled.
        Assert.Null(Game.RunUntilDone(log));
    }

    /// <summary>
    /// An open quest leads to its details and a finished one to the victory. Both are cancelled
    /// once after a tenth of a second, while still opening, and once after they have had time to
    /// play out.
    /// </summary>
    [Theory]
    [InlineData(false, 0.1f)]
    [InlineData(false, 8)]
    [InlineData(true, 0.1f)]
    [InlineData(true, 3)]
    public void Leaving_the_tab_takes_details_and_victory_along(bool isDone, float seconds)
    {
        Accept(Notices[0], isDone);
        Task log = Open();
        Game.Click(All<QuestMenuItem>()[0]);
        Game.Run(seconds);
        // The log and the popup above it.
        Assert.Equal(2, All<Popup>().Count);

        Caller.Cancel();
        Game.Run(seconds: 1.5f);

        Assert.True(log.IsCanceled);
        Assert.Empty(Game.Scenes.Current.Children);
    }

    [Fact]
    public void The_first_escape_only_finishes_the_story_and_the_second_returns_to_the_log()
    {
        Accept(Notices[0]);
        Open();
        Click("Look");

        Game.Strike(Key.Escape);
        Game.Run(seconds: 0.5f);
        Assert.Contains("Off you go", Texts);
        Game.Strike(Key.Escape);
        Game.Run(seconds: 0.5f);

        Assert.False(Shows<QuestPopup>());
        Assert.True(Shows<QuestMenuItem>());
        Assert.Null(Hero.CurrentDungeonQuest);
    }

    [Fact]
    public void Accepting_leads_into_the_dungeon()
    {
        QuestProgress entry = Accept(SpecialQuest);
        Open();
        Click("Look");

        Click("Off you go");
        Game.RunUntil(() => Game.World.Find<DungeonMain>() is not null);

        Assert.Equal((SpecialQuest, 1), (Hero.CurrentDungeonQuest, entry.attemptCount));
        Assert.Null(Game.World.Find<QuestPopup>());
    }

    [Theory]
    [InlineData(Key.Escape, true)]
    [InlineData(Key.T, false)]
    public void In_the_town_escape_closes_only_the_details_and_the_bar_closes_all(Key key, bool logStays)
    {
        Hero.TutorialCompleted = true;
        Accept(Notices[0]);
        Game.RunUntilDone(Game.Scenes.Load(DungeonMain.TownScene));
        Click("Quests");
        Click("Look");
        // Long enough for the story to be told to its end; otherwise the first Escape would only
        // finish the story and leave the details open.
        Game.Run(seconds: 6);

        Game.Strike(key);
        Game.Run(seconds: 1.5f);

        Assert.Equal((false, logStays), (Shows<QuestPopup>(), Shows<QuestMenuItem>()));
    }

    /// <summary>
    /// Leaves two slots claimed but without quests, the state in which they count down. The
    /// trophies must come first, as they open the slots, and the clearing last, as a claim brings a
    /// quest of its own.
    /// </summary>
    static void EmptyTwoSlots()
    {
        Hero.AddTrophies(25, Reason);
        Hero.CheckQuestSpawn(questWasUsed: false, questSlotWasClaimed: false);
        Hero.ClaimQuestSlot();
        Hero.ClaimQuestSlot();
        Hero.ActiveQuests.Clear();
    }

    /// <summary>
    /// Puts a giver of SpecialQuest into the current scene, behind a trophy check: 0 lets the hero
    /// pass, while 999 is more than he has in these tests.
    /// </summary>
    QuestEncounter PlaceGiver(int trophiesToPass)
    {
        SceneObject place = Game.Scenes.Current.Child("Giver");
        place.Add<TrophyCheckEncounter>(check => check.TrophyRequirement = trophiesToPass);
        QuestEncounter giver = place.Add<QuestEncounter>(encounter => encounter.QuestId = SpecialQuest.Name);
        place.Add<EncounterContainer>();
        return giver;
    }

    /// <summary>
    /// Returns with the log still open after 0.6 seconds. Cancelling Caller ends it, and the
    /// returned task tells how it ended.
    /// </summary>
    Task<QuestEncounter?> Open()
    {
        Task<QuestEncounter?> log = QuestLog.Template.ShowAsync(screen => screen.OpenAsync(Hero, () => _questsFinished++, null, Caller.Token));
        Game.Run(seconds: 0.6f);
        return log;
    }
}
