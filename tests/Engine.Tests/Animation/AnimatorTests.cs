/*
 * Drives one animator through a small fighter's state machine in a headless game. Triggers and
 * settings go in, the game runs for some seconds, and the tests look at the state, at the events
 * gathered in _heard, or at the poses that would be drawn. The clip table and the machine are
 * shared by the tests, while the game and the animator are new for each.
 */
namespace Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// A line holds a name, a length in seconds, perhaps the word loop, and pairs of a time and an
    /// event. Stab lists its events out of order and has them at both its ends, 0 and 0.6, where
    /// they are most easily lost or doubled.
    /// </summary>
    const string Clips = """
        Idle   2   loop   # breathing
        Walk   1   loop   0.25 Step  0.75 Step
        Run    0.5 loop   0.1 Step  0.35 Step
        Stab   0.6        0.6 End  0 Start  0.3 Hit
        Throw  0.4        0.2 Shoot
        """;

    /// <summary>
    /// The numbers are the speeds at which each gait is at home. A fighter starts in the first
    /// state, and Stab leads back to it when its clip ends.
    /// </summary>
    static readonly StateMachine Fighter = new StateMachine("Locomotion", "Stab")
        .Walk("Locomotion", new("Idle", 0), new("Walk", 2), new("Run", 6))
        .Go("Stab", on: "Attack", when: fighter => !fighter.Is("Stunned"))
        .Go("Locomotion", from: "Stab", atEnd: true);

    readonly HeadlessGame _game = Game.Headless();
    readonly List<string> _heard = [];
    readonly Animator _fighter;

    public AnimatorTests()
    {
        _fighter = _game.Scenes.Current.Child("Fighter").Add<Animator>(animator =>
            (animator.Machine, animator.Clips) = (Fighter, Clip.ReadAll(Clips)));
        _fighter.Passed = _heard.Add;
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// At pace 100 a sixtieth of a second becomes 1.67 seconds, so the whole Stab of 0.6 seconds
    /// fits into one frame. Idle has no events that could add to the list.
    /// </summary>
    [Theory]
    [InlineData(4, 1)]
    [InlineData(60, 1)]
    [InlineData(60, 100)]
    public void Events_and_changes_come_once_and_in_order_however_fast_time_goes(int framesPerSecond, float pace)
    {
        (_game.Step, _fighter.Pace) = (1f / framesPerSecond, pace);
        (_fighter.Left, _fighter.Entered) = (state => _heard.Add($"-{state}"), state => _heard.Add($"+{state}"));

        _fighter.Trigger("Attack");
        _game.Run(seconds: 2);

        Assert.Equal(["-Locomotion", "+Stab", "Start", "Hit", "End", "-Stab", "+Locomotion"], _heard);
    }

    [Theory]
    [InlineData(false, "Stab")]
    [InlineData(true, "Locomotion")]
    public void A_trigger_waits_for_its_condition_unless_it_is_withdrawn(bool isWithdrawn, string state)
    {
        _fighter.Set("Stunned", true);
        _fighter.Trigger("Attack");
        // The trigger stays pending all this time, so lifting the condition is enough to fire it
        // in the next frame.
        _game.Run(seconds: 1);
        if (isWithdrawn)
            _fighter.Withdraw("Attack");

        _fighter.Set("Stunned", false);
        _game.RunFrame();

        Assert.Equal(state, _fighter.State);
    }

    /// <summary>
    /// Walk makes 2 steps a second at speed 2, hence 12 in 4 seconds at speed 3, which is 1.5 times
    /// as fast. Run makes 4 a second at speed 6, hence 24 at speed 9.
    /// </summary>
    [Theory]
    [InlineData(0, "Idle", 0)]
    [InlineData(2, "Walk", 8)]
    [InlineData(3, "Walk", 12)]
    [InlineData(9, "Run", 24)]
    public void The_gait_and_its_pace_follow_the_speed(float speed, string clip, int steps)
    {
        _fighter.Set("Speed", speed);

        _game.Run(seconds: 4);

        Assert.Equal((clip, steps), (_fighter.Clip.Name, _heard.Count));
    }

    [Fact]
    public void A_state_plays_the_clip_that_it_was_given()
    {
        // The state keeps its name and its transitions; only the clip changes, and its events with
        // it.
        _fighter.ClipOf["Stab"] = "Throw";
        _fighter.Trigger("Attack");

        _game.Run(seconds: 1);

        Assert.Equal(["Shoot"], _heard);
    }

    [Fact]
    public void Quick_changes_melt_into_each_other_and_a_freeze_holds_only_the_picture()
    {
        _game.Run(seconds: 1);
        _fighter.Set("Speed", 2);
        _game.Run(seconds: 0.05f);
        _fighter.Trigger("Attack");
        _game.Run(seconds: 0.1f);
        // A share tells how far a pose covers those listed before it, so the shares need not add
        // up to 100. A fade takes 0.15 seconds: Walk had 0.05 of them and stays at a third once
        // Stab begins, and Stab has had 0.1.
        Assert.Equal([("Idle", 100), ("Walk", 33), ("Stab", 67)], Poses(_fighter).Select(pose => (pose.Clip, (int)MathF.Round(pose.Share * 100))));

        _fighter.Freeze(0.3f);
        _game.Run(seconds: 0.25f);

        // The picture stands at 0.1 seconds while the clip runs on to 0.35, past the Hit at 0.3.
        Assert.Equal(0.1f, Assert.Single(Poses(_fighter)).Time, 0.001f);
        Assert.Contains("Hit", _heard);
    }

    [Fact]
    public void An_upper_body_shows_only_while_it_acts()
    {
        // Free has no clip of its name, so in that state the arms add no pose.
        Animator arms = _fighter.Object.Add<Animator>(animator => (animator.IsUpperBody, animator.Clips, animator.Machine) =
            (true, _fighter.Clips, new StateMachine("Free", "Throw").Go("Throw", on: "Throw").Go("Free", from: "Throw", atEnd: true)));
        Assert.Empty(Poses(arms));

        arms.Trigger("Throw");
        _game.Run(seconds: 0.3f);
        Assert.True(Poses(arms) is [{ Clip: "Throw", Share: 1, IsUpperBody: true }]);
        // Throw ended at 0.4 seconds. At 0.5 it is still fading out, and at 0.7 it is gone.
        _game.Run(seconds: 0.2f);
        Assert.True(Poses(arms) is [{ Clip: "Throw", Share: > 0 and < 1 }]);
        _game.Run(seconds: 0.2f);
        Assert.Empty(Poses(arms));
    }

    /// <summary>
    /// In turn: no length, a length of zero, a time without an event, an event before its time, and
    /// a name that the table already has.
    /// </summary>
    [Theory]
    [InlineData("Jump")]
    [InlineData("Jump 0")]
    [InlineData("Jump 1 loop 0.5")]
    [InlineData("Jump 1 Land 0.5")]
    [InlineData("Idle 1")]
    public void A_faulty_line_is_quoted(string line) =>
        Assert.Contains(line, Assert.Throws<FormatException>(() => Clip.ReadAll($"{Clips}\n{line}")).Message);

    static List<Pose> Poses(Animator animator)
    {
        List<Pose> poses = [];
        animator.AddPoses(poses);
        return poses;
    }
}
