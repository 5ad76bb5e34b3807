/*
 * Fishes at a riverbank built for each test and checks baits, catches and which spots can be
 * clicked. The tests put baits into the debug bag before FishAsync starts, then play attempts
 * while its task is pending. Strike plays one whole attempt and relies on the count of used
 * attempts in the dungeon stats to know when it is over. Outcomes vary between attempts, so checks
 * compare counts with each other or demand a range.
 */
using Vantor.GameData;
using Vantor.Gameplay;
using Vantor.Gameplay.Models;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Fishing;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Prototypes.Screens;
using Vantor.Tests.App;
using Vantor.Tests.Interface.Dungeon.Dialogs;

namespace Vantor.Tests.Interface.Dungeon.Fishing;

public sealed class FishingTests : DialogTest
{
    static BaitRecord Worm => BaitRecord.Get(Rarity.Common);

    static BaitRecord Glow => BaitRecord.Get(Rarity.Legendary);

    [Fact]
    public void Every_attempt_costs_a_bait_and_is_saved_until_none_is_left()
    {
        var reports = Reports.FromNowOn();
        (PlayerState.DebugBag.Baits[Glow], PlayerState.DebugBag.Baits[Worm]) = (3, 5);
        Task fishing = new Riverbank(Game.Scenes.Current).FishAsync([], Token);
        ClickWhenReady($"{Glow.Id} bait");

        for (int i = 0; i < 3; i++)
            Strike();
        // Three attempts use up the legendary bait and leave the common one untouched. With no
        // further click, the one bait still listed must then be selected.
        Assert.Equal((0, 5), (PlayerState.Baits[Glow], PlayerState.Baits[Worm]));
        Assert.True(Assert.Single(Game.Scenes.Current.FindAll<BaitItem>()).IsSelected);
        for (int i = 0; i < 5; i++)
            Strike();
        // Nobody leaves here: the task has to finish by itself once the eighth bait is gone.
        Game.RunUntilDone(fishing);

        int caught = Hero.CurrentDungeonStats.GetSucceededCount(ProgressEvent.Fishing);
        // Eight attempts must bring at least one catch and at least one miss.
        Assert.InRange(caught, 1, 7);
        Assert.Equal((8, 8, caught, 1), (Sent("FishingAttempt"), Sent("BaitAmountChanged"), Sent("FishAmountChanged"), Sent("FishingSummary")));
        // Reading the state again after a reload proves that baits and fishes were saved and not
        // merely changed in memory.
        Reload();
        Assert.Equal((0, caught), (PlayerState.Baits.Values.Sum(), PlayerState.Fishes.Values.Sum()));

        int Sent(string name) => reports.Events.Count(sent => sent.Name == name);
    }

    [Fact]
    public void Fish_that_leave_cost_nothing_and_are_never_clickable_while_unseen()
    {
        Task fishing = Begin();
        ClickWhenReady($"{Worm.Id} bait");
        Game.RunUntil(() => CanClick("Fish 1"));
        Element card = (Element)Shown<Card>("Fish 1")!.Parent!;

        // Full opacity is awaited first, so that the zero after it means the fish has left and not
        // that it is still fading in.
        Game.RunUntil(() => card.Opacity == 1);
        Game.RunUntil(() => card.Opacity == 0);
        Game.RunFrame();
        // The card is invisible now, so its key must neither hook the fish nor cost a bait.
        Game.Strike(Key.Digit1);
        Game.Run(seconds: 20);
        Game.Strike(Key.Escape);
        Game.RunUntilDone(fishing);

        Assert.Equal(5, PlayerState.Baits[Worm]);
        Assert.Null(Game.World.Find<Ripples>());
    }

    [Fact]
    public void Only_a_landed_fish_has_the_effect_of_a_catch()
    {
        Begin();
        // Five attempts collapse into their distinct pairs. Exactly two may remain, a miss without
        // the effect and a catch with it; an effect that outlived its catch would add a third
        // pair.
        HashSet<(bool IsLanded, bool HasEffect)> seen = [];

        for (int i = 0; i < 5; i++)
        {
            int fishes = PlayerState.Fishes.Values.Sum();
            Strike();
            bool hasEffect = Game.World.FindAll<Effect>().Any(effect => effect.Object.Name == Prefabs.Instance.Fishing.FishCaughtPrefab.Name);
            seen.Add((PlayerState.Fishes.Values.Sum() > fishes, hasEffect));
        }

        Assert.Equal([(false, false), (true, true)], seen.Order());
    }

    [Fact]
    public void Another_fish_waits_behind_the_reels_and_cannot_be_clicked_there()
    {
        Begin();
        // Both fish have to be up at the same moment, which can take a while, hence the generous
        // limit.
        Game.RunUntil(() => CanClick("Fish 2") && CanClick("Fish 1"), atMost: 300);
        Game.Strike(Key.Digit1);
        HurryTheRoll();
        // The verdict has replaced the rolling text but the reels are still on screen, so the
        // second fish is visible and yet out of reach.
        Game.RunUntil(() => Shown<Label>("Verdict")!.Text != "Rolling...");

        Assert.NotNull(Shown<Card>("Fish 2"));
        Assert.False(CanClick("Fish 2"));
    }

    [Fact]
    public void Several_keys_at_once_hook_one_fish_for_one_bait()
    {
        Begin();
        Game.RunUntil(() => CanClick("Fish 2") && CanClick("Fish 1"), atMost: 300);

        Game.Strike(Key.Digit1);
        Game.Strike(Key.Digit2);
        HurryTheRoll();
        // Ten seconds leave room for a second attempt to show itself; only one of the five baits
        // may be missing afterwards.
        Game.Run(seconds: 10);

        Assert.Equal(4, PlayerState.Baits[Worm]);
    }

    [Fact]
    public void The_other_spots_stand_still_during_a_roll()
    {
        Begin();
        ClickWhenReady("Fish 1");
        // From here the roll waits for a press that this test never gives, so it stays open for
        // all the seconds that follow.
        Game.RunUntil(() => Game.Pointer.IsPressAwaited);
        Game.Run(seconds: 1);
        Card[] before = [.. Game.Scenes.Current.FindAll<Card>()];

        for (int second = 0; second < 20; second++)
        {
            Game.Run(seconds: 1);
            // The two sequences are compared card by card, so a fish that came, left or was
            // replaced during the roll would fail here.
            Assert.Equal(before, Game.Scenes.Current.FindAll<Card>());
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    [InlineData(270)]
    public void The_spots_lie_over_water_whichever_way_the_bank_runs(float turn)
    {
        PlayerState.DebugBag.Baits[Worm] = 5;
        var bank = new Riverbank(Game.Scenes.Current, turn);
        bank.FishAsync([], Token).Drop();

        Game.Run(seconds: 2);

        Assert.All(Game.Scenes.Current.FindAll<FishButton>(), spot =>
        {
            // The spot is projected to the ground and then turned back into the bank's own
            // coordinates, so one rule serves every turn.
            Vector3 point = Vector3.Transform(Game.Camera!.ToGround(spot.MiddleInWindow)!.Value, bank.Land.InverseWorld);
            // Past z = 0 any x is water. Between BankZ and 0 the middle strip is dry: x = 1.3
            // passes and x = 1 does not.
            Assert.True(point.Z > Riverbank.BankZ && (point.Z > 0 || MathF.Abs(point.X) > 1.2f), $"{point} is dry.");
        });
    }

    Task Begin()
    {
        PlayerState.DebugBag.Baits[Worm] = 5;
        return new Riverbank(Game.Scenes.Current).FishAsync([], Token);
    }

    void Strike()
    {
        int attempts = Hero.CurrentDungeonStats.GetUsedCount(ProgressEvent.Fishing);
        // A spot left over from the attempt before must be gone first, or the click could land on
        // it.
        Game.RunUntil(() => !CanClick("Fish 2"));
        ClickWhenReady("Fish 2");
        HurryTheRoll();
        Game.RunUntil(() => Hero.CurrentDungeonStats.GetUsedCount(ProgressEvent.Fishing) > attempts);
    }
}
