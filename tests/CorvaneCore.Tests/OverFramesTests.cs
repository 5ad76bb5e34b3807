/*
 * Checks tasks that change something a little in each frame, driven by a headless game whose
 * frames are run by hand. A call takes its first step at once, and RunFrame or RunUntilDone
 * supplies the rest. The token of _switch means hurry in some tests and cancel in others, and
 * _heard collects the progress values that the callbacks receive.
 */
using CorvaneCore.EngineExtensions;
using CorvaneCore.SystemExtensions;
using static CorvaneCore.TaskUtils.TaskUtils;

namespace CorvaneCore.Tests;

/// <summary>Changes that are spread over frames, here of a quarter of a second each.</summary>
public sealed class OverFramesTests : IDisposable
{
    static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    readonly HeadlessGame _game = Game.Headless();
    readonly CancellationTokenSource _switch = new();
    readonly List<float> _heard = [];
    readonly SceneObject _thing;

    public OverFramesTests()
    {
        // One frame is run with this step before anything starts, so that a first step taken
        // inside a call already has a quarter of a second to work with.
        _game.Step = 0.25f;
        _game.RunFrame();
        _thing = _game.Scenes.Current.Child("Thing");
    }

    public void Dispose()
    {
        _switch.Dispose();
        _game.Dispose();
    }

    /// <summary>
    /// A frame is 0.25 of 2 seconds, a share of 0.125. At triple speed the steps grow to 0.375:
    /// 0.125, 0.5, 0.875, and then 1.25, which is cut to 1.
    /// </summary>
    [Theory]
    [InlineData(1, new[] { 0.125f, 0.25f, 0.375f, 0.5f, 0.625f, 0.75f, 0.875f, 1 })]
    [InlineData(3, new[] { 0.125f, 0.5f, 0.875f, 1 })]
    [InlineData(float.PositiveInfinity, new[] { 0.125f, 1 })]
    public void Progress_begins_inside_the_call_speeds_up_when_told_and_ends_on_one(float speedUp, float[] expected)
    {
        Task progress = (2 * Second).OnUpdateSpeedUpAsync(_heard.Add, speedUp, _switch.Token, default);

        _switch.Cancel();
        _game.RunUntilDone(progress);

        Assert.Equal(expected, _heard);
    }

    [Fact]
    public void A_snap_while_the_world_stands_still_arrives_and_not_at_no_number()
    {
        Task move = _thing.MoveToSnapAsync(new(8, 0, 0), Second, _switch.Token, default);
        // With the clock stopped a frame lasts zero seconds, and zero times an infinite speed is
        // NaN. The move must still land on its target within one frame.
        Time.Scale = 0;

        _switch.Cancel();
        _game.RunUntilDone(move, atMost: 0.25f);

        Assert.Equal(new(8, 0, 0), _thing.Position);
    }

    [Fact]
    public void A_cancelled_move_stays_where_it_is()
    {
        // The first quarter of the way, 2 of 8, is covered inside the call, and the cancelled
        // frame must neither add to it nor take it back.
        Task move = _thing.MoveToAsync(new(8, 0, 0), Second, _switch.Token);

        _switch.Cancel();
        _game.RunFrame();

        Assert.True(move.IsCanceled);
        Assert.Equal(new(2, 0, 0), _thing.Position);
    }

    [Fact]
    public void A_curve_that_overshoots_stops_at_the_target()
    {
        // Unclamped, a curve value of 1.2 would put the thing at 9.6 after the very first step.
        _thing.TweenAsync(new(8, 0, 0), Second, _ => 1.2f, _switch.Token).Drop();

        Assert.Equal(new(8, 0, 0), _thing.Position);
    }

    [Fact]
    public void A_turn_gets_only_as_far_as_its_rate_allows()
    {
        // The target lies straight behind, half a turn away, but 90 degrees per second for half a
        // second allows 45.
        _game.RunUntilDone(_thing.RotateTowardsAsync(new(0, 0, -5), degreesPerSecond: 90, Second / 2, default));

        Assert.Equal(45, float.RadiansToDegrees(MathF.Acos(_thing.Forward.Z)), tolerance: 0.01);
    }

    [Fact]
    public void A_snapped_motion_rests_in_its_last_pose()
    {
        MotionPlayer player = Player();

        _game.RunUntilDone(player.PlayAsyncSnap("Spin", () => true, default), atMost: 0.25f);

        Assert.Equal(1, _heard[^1]);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void A_motion_plays_at_the_speed_that_it_has()
    {
        MotionPlayer player = Player();
        player.Speed = 5;

        // Ten seconds of motion at speed 5 take two, so the limit of 3 fails if playing resets the
        // speed to 1.
        _game.RunUntilDone(player.PlayAsync("Spin", default), atMost: 3);

        Assert.Equal(5, player.Speed);
    }

    [Fact]
    public void A_hurried_motion_gets_its_speed_back()
    {
        MotionPlayer player = Player();

        // The same limit proves that the hurry took effect, and the assertion that it was undone
        // afterwards.
        _game.RunUntilDone(player.PLayAsyncSpeedUp("Spin", () => 5, default), atMost: 3);

        Assert.Equal(1, player.Speed);
    }

    [Fact]
    public void Nobody_waits_for_ever_for_a_motion_whose_object_is_gone()
    {
        Task playing = Player().PlayAsync("Spin", default);

        // The token given to the motion is never cancelled, so only the loss of the object can end
        // the task, and it ends as a success.
        _thing.DestroyNow();
        _game.RunFrame();

        Assert.True(playing.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_pausable_delay_leaves_out_the_paused_frames_even_after_days_of_play()
    {
        // One frame of 0.25 seconds at this scale puts the clock at about 500,000 seconds.
        // Neighbouring floats are 1/32 apart there, so adding 1/144 to a float would change
        // nothing.
        Time.Scale = 2_000_000;
        _game.RunFrame();
        Time.Scale = 1;
        _game.Step = 1f / 144;
        double start = Time.Elapsed;

        // The condition is true while paused: one second is left out and two are counted, which
        // makes three.
        _game.RunUntilDone(PausableDelayAsync(2 * Second, () => Time.Elapsed < start + 1, default));

        Assert.Equal(3, Time.Elapsed - start, tolerance: 0.02);
    }

    MotionPlayer Player() => _thing.Add<MotionPlayer>(player => player.Add("Spin", 10, _heard.Add));
}
