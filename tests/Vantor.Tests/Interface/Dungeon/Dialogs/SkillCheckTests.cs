/*
 * Plays skill checks on a headless screen, both on the bare wheel from AddWheel and through the
 * whole popup from Ask. Two reels show a roll from 0 to 99, and the check succeeds when roll and
 * bonus together reach the difficulty. A test starts OnResultAsync without awaiting it, lets time
 * pass and presses keys or buttons, and then collects the answer with RunUntilDone. The order
 * matters, since the check moves on only while the game runs.
 */
using Vantor.GameData;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Kit;
using static Vantor.Interface.Dungeon.Dialogs.SkillCheckEntry;
using static Vantor.Interface.Dungeon.Dialogs.SkillCheckPopup;

namespace Vantor.Tests.Interface.Dungeon.Dialogs;

public sealed class SkillCheckTests : DialogTest
{
    /// <summary>
    /// Out of reach for any roll here: the best is 99 and the highest bonus used with it 25, which
    /// makes 124. Only a forced outcome can succeed.
    /// </summary>
    const int Hopeless = 500;

    /// <summary>
    /// Reads the number from the two reels: digits 4 and 2 give 42. Both reels must be on the
    /// screen.
    /// </summary>
    int Roll => (10 * Shown<Reel>("Tens")!.Digit) + Shown<Reel>("Units")!.Digit;

    /// <summary>
    /// The lower edge belongs to the band, so 19 is still very easy and 20 is easy; values below 0
    /// or above 100 fall into the outer bands.
    /// </summary>
    [Theory]
    [InlineData(-5, "Very Easy")]
    [InlineData(19, "Very Easy")]
    [InlineData(20, "Easy")]
    [InlineData(40, "Medium")]
    [InlineData(79, "Hard")]
    [InlineData(80, "Very Hard")]
    [InlineData(150, "Very Hard")]
    public void Difficulties_fall_into_bands(int difficulty, string band) => Assert.Equal(band, GetDifficultyTextAndColor(difficulty).Text);

    [Fact]
    public void The_reels_show_the_roll_and_the_sum_decides()
    {
        SkillCheckRoll wheel = AddWheel();
        HashSet<bool> outcomes = [];
        // A roll of 53 is the least that succeeds, as 53 + 7 = 60. That leaves 47 of the 100
        // values for success, and thirty rounds give both outcomes room to occur, as the last line
        // demands.
        for (int i = 0; i < 30; i++)
        {
            Task<(bool Success, int)> check = wheel.OnResultAsync(60, 7, Hero, null, Reason, Token);
            HurryTheRoll();
            bool success = Game.RunUntilDone(check).Success;

            Assert.Equal(($"{Roll + 7}", Roll + 7 >= 60), (Shown<Label>("Sum")!.Text, success));
            outcomes.Add(success);
        }
        Assert.Equal(2, outcomes.Count);
    }

    /// <summary>
    /// The reels agree with the forced outcome where they can: with bonus 10 against 11 only a roll
    /// of 0 fails. Where no roll agrees, they come as near as possible, 99 for a forced success
    /// against 500 and 0 for a forced failure with bonus 40 against 10. If every roll agrees, any
    /// may show.
    /// </summary>
    [Theory]
    [InlineData(99, 0, true, 99, 99)]
    [InlineData(11, 10, false, 0, 0)]
    [InlineData(10, 500, true, 0, 99)]
    [InlineData(10, 40, false, 0, 0)]
    [InlineData(Hopeless, 0, true, 99, 99)]
    [InlineData(Hopeless, 0, false, 0, 99)]
    public void A_forced_roll_stays_on_the_reels_and_is_final(int difficulty, int bonus, bool outcome, int least, int most)
    {
        // With tokens at hand an ordinary failure would offer a reroll; a forced one must end
        // without asking.
        Hero.AddSkillRerollTokens(3, Reason);
        Task<(bool, int)> check = AddWheel().OnResultAsync(difficulty, bonus, Hero, outcome, Reason, Token);

        HurryTheRoll();

        Assert.Equal((outcome, 0), Game.RunUntilDone(check));
        Assert.InRange(Roll, least, most);
        Assert.Equal($"{Roll + bonus}", Shown<Label>("Sum")!.Text);
    }

    [Fact]
    public void An_unhurried_result_waits_for_a_press()
    {
        // Every roll reaches difficulty 0, so the verdict is certain, and a bonus of 0 gets no
        // label.
        Task check = AddWheel().OnResultAsync(0, 0, Hero, null, Reason, Token);
        Game.Run(seconds: 20);
        Assert.Equal((false, "Success!", null), (check.IsCompleted, Shown<Label>("Verdict")!.Text, Shown<Label>("Bonus")));

        // A press at (1, 1), not aimed at a named control, is enough to end the wait.
        Game.ClickAt(Vector2.One);

        Game.RunUntilDone(check, atMost: 0.1f);
    }

    /// <summary>
    /// With 2 tokens both are spent and the popup closes by itself. With 5 there are 3 left, so it
    /// offers another reroll and has to be left by hand.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(5, true)]
    public void Each_reroll_costs_a_token_and_adds_ten(int tokens, bool isAskedAgain)
    {
        Hero.AddSkillRerollTokens(tokens, Reason);
        // A count far beyond a hero's first checks, since a forced early outcome would be final
        // and offer no reroll.
        Hero.LockPickSkillChecksDoneCount = 100;
        Task<(Result Result, Config?)> answer = Ask("GoldenDoor", new Config(Config.ButtonType.LockPick, Hopeless, 5, true));
        ClickWhenReady("LockPick");
        HurryTheRoll();

        // The row brings a bonus of 5, so the label shows +15 after the first reroll and +25 after
        // the second.
        foreach (int added in (int[])[10, 20])
        {
            Game.RunUntil(() => Texts.Contains($"(+{added} bonus)"));
            ClickWhenReady("Reroll");
            HurryTheRoll();
            Assert.Equal($"+{5 + added}", Shown<Label>("Bonus")!.Text);
        }
        if (isAskedAgain)
            ClickWhenReady("Leave it");

        Assert.Equal(Result.SkillFailure, Game.RunUntilDone(answer).Result);
        Assert.Equal((tokens - 2, 2, true), (Hero.SkillRerollTokens, Hero.CurrentDungeonStats.SkillRerollTokensUsed, Hero.IsSkillRerollUnlocked));
    }

    [Fact]
    public void A_failed_roll_waits_for_a_press_before_it_offers_a_reroll()
    {
        Hero.AddSkillRerollTokens(1, Reason);
        AddWheel().OnResultAsync(Hopeless, 0, Hero, null, Reason, Token).Drop();
        Game.Run(seconds: 20);
        Assert.Equal((true, false), (Texts.Contains("Click to continue"), CanClick("Reroll")));

        Game.Strike(Key.Space);

        Game.RunUntil(() => CanClick("Reroll"));
        // The press that brings up the offer must not accept it as well.
        Assert.Equal(1, Hero.SkillRerollTokens);
    }

    [Fact]
    public void Space_that_is_hammered_through_a_failed_roll_spends_no_token()
    {
        Hero.AddSkillRerollTokens(1, Reason);
        Hero.LockPickSkillChecksDoneCount = 100;
        Ask("GoldenDoor", new Config(Config.ButtonType.LockPick, Hopeless, 0, true));
        ClickWhenReady("LockPick");

        // Forty strikes 0.2 seconds apart make 8 seconds of hammering, which goes on through the
        // roll and its failure.
        for (int i = 0; i < 40; i++)
        {
            Game.Strike(Key.Space, isHasty: true);
            Game.Run(seconds: 0.2f);
        }

        Game.RunUntil(() => CanClick("Reroll"));
        Assert.Equal(1, Hero.SkillRerollTokens);
    }

    [Fact]
    public void A_new_heros_first_bash_fails_and_his_second_succeeds_whatever_the_odds()
    {
        // The two calls run from left to right. The first bash fails although every roll reaches
        // 0, and the second succeeds although none reaches 500.
        Assert.Equal([Result.SkillFailure, Result.SkillSuccess], [Bash(difficulty: 0), Bash(Hopeless)]);
        Assert.Equal((2, 0), (Hero.ForceDoorSkillChecksDoneCount, Hero.LockPickSkillChecksDoneCount));

        Result Bash(int difficulty)
        {
            Task<(Result Result, Config?)> answer = Ask("GoldenDoor", new Config(Config.ButtonType.ForceDoor, difficulty, 0, true));
            ClickWhenReady("ForceDoor");
            HurryTheRoll();
            return Game.RunUntilDone(answer).Result;
        }
    }

    /// <summary>
    /// The warning names the greater loss, so -5 health and -8 mana warn of mana, and a tie warns
    /// of health. A gain in health does not hide a loss of mana. An unknown result gives no warning
    /// and shows question marks, even if it is harmful.
    /// </summary>
    [Theory]
    [InlineData(-10, 0, false, "and lose 10 health", "#ff8585> -10")]
    [InlineData(-10, 0, true, "", "?????")]
    [InlineData(-5, -8, false, "and lose 8 mana", "#ff8585> -8")]
    [InlineData(-5, -5, false, "and lose 5 health", "#ff8585> -5")]
    [InlineData(20, -5, false, "and lose 5 mana", "#8efca5> +20 <sprite")]
    [InlineData(20, 0, false, "", "#8efca5> +20")]
    public void A_known_poison_turns_the_button_red(int health, int mana, bool isUnknown, string warning, string finding)
    {
        Config row = new(Config.ButtonType.ToxicologyResult, 30, 0, false) { HealthAmount = health, ManaAmount = mana, IsResultUnknown = isUnknown };
        Task<(Result Result, Config?)> answer = Ask("Fountain 1", row);

        PushButton drink = Shown<PushButton>("Positive")!;
        // The warning stands in the Price of the button, and the tone follows it.
        Assert.Equal((warning, warning == "" ? Tone.Gold : Tone.Red), (drink.Price, drink.Tone));
        Assert.Contains(finding, Shown<Label>("Finding")!.Text);
        ClickWhenReady("Positive");
        Assert.Equal(Result.Positive, Game.RunUntilDone(answer).Result);
    }

    [Fact]
    public void Space_that_hurries_the_words_does_not_drink_but_one_after_a_pause_does()
    {
        Task<(Result Result, Config?)> answer = Ask("Fountain 1", isTyped: true);
        // Six strikes at intervals of 0.2 seconds come too quickly after one another to count as a
        // decision.
        for (int i = 0; i < 6; i++)
        {
            Game.Run(seconds: 0.2f);
            Game.Strike(Key.Space, isHasty: true);
        }
        Assert.False(answer.IsCompleted);

        // The strike is the same as before; the longer pause in front of it makes it count.
        Game.Run(seconds: 0.8f);
        Game.Strike(Key.Space, isHasty: true);
        Assert.Equal(Result.Positive, Game.RunUntilDone(answer).Result);
    }

    /// <summary>
    /// Twenty strikes over 4 seconds drink a known gain. An unknown one and a known loss must still
    /// be waiting for an answer.
    /// </summary>
    [Theory]
    [InlineData(10, false, true)]
    [InlineData(10, true, false)]
    [InlineData(-10, false, false)]
    public void Space_that_is_hammered_on_drinks_only_what_the_analysis_has_found_to_be_good(int health, bool isUnknown, bool isDrunk)
    {
        Config row = new(Config.ButtonType.ToxicologyResult, 30, 0, false) { HealthAmount = health, IsResultUnknown = isUnknown };
        Task<(Result Result, Config?)> answer = Ask("Fountain 1", row);

        for (int i = 0; i < 20; i++)
        {
            Game.Run(seconds: 0.2f);
            Game.Strike(Key.Space, isHasty: true);
        }

        Assert.Equal(isDrunk, answer.IsCompleted);
    }

    /// <summary>
    /// The times are spread from just after the start to 6 seconds, so that the cancellation meets
    /// the roll at different stages.
    /// </summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(1.5f)]
    [InlineData(2.6f)]
    [InlineData(6)]
    public void A_cancelled_roll_leaves_neither_its_rattle_nor_its_wait_for_a_press(float seconds)
    {
        using var run = new CancellationTokenSource();
        Task check = AddWheel().OnResultAsync(50, 5, Hero, null, Reason, run.Token);
        Game.Run(seconds);

        run.Cancel();
        // The cancelled check needs frames to end and to clear away its sound and its wait.
        Game.Run(seconds: 1);

        Assert.Equal((true, false, null), (check.IsCanceled, Game.Pointer.IsPressAwaited, Game.World.Find<SoundLoop>()));
    }

    /// <summary>
    /// Puts the wheel on a backdrop in the current scene, so that a roll can be tested without the
    /// popup around it.
    /// </summary>
    SkillCheckRoll AddWheel() => Game.Scenes.Current.Put(new Backdrop()).Put(new SkillCheckRoll());

    Task<(Result, Config?)> Ask(string story, params Config[] rows) => Ask(story, isTyped: false, rows);

    /// <summary>
    /// With isTyped the words of the story appear bit by bit, and a press can hurry them; the
    /// overload above turns this off for tests that go straight to the buttons.
    /// </summary>
    Task<(Result, Config?)> Ask(string story, bool isTyped, params Config[] rows)
    {
        SkillCheckPopup dialog = Open(SkillCheckPopup.Template);
        dialog.Configure(StoryRecord.FromCSV(story));
        return dialog.OnResultAsync(true, Hero, rows, isTyped, Token);
    }
}
