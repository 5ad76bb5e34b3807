/*
 * Checks the tasks that wait for frames, for events and for each other. A wait is started first
 * and moves on only as the game runs frames, so a test can look at it in between. RunUntilDone
 * gives back the result of a task or throws its failure, and an error in the log also surfaces as
 * an exception from the running game.
 */
namespace Engine.Tests;

/// <summary>Tasks that wait for frames.</summary>
public sealed class WaitTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Two seconds of the world pass in half a real second at scale 4. At scale 0 they would never
    /// pass, so that case counts unscaled time.
    /// </summary>
    [Theory]
    [InlineData(1, false, 2)]
    [InlineData(4, false, 0.5)]
    [InlineData(0, true, 2)]
    public void A_delay_follows_the_clock_that_it_names(float scale, bool unscaled, double realSeconds)
    {
        Time.Scale = scale;

        _game.RunUntilDone(Frame.Delay(2, default, unscaled));

        Assert.Equal(realSeconds, Time.UnscaledElapsed, tolerance: 0.02);
    }

    [Fact]
    public void The_world_waits_for_the_last_of_several_pauses()
    {
        IDisposable map = Time.Pause(), question = Time.Pause();
        map.Dispose();
        // Releasing the same pause twice counts once; otherwise it would lift the other pause too,
        // and the next second would be added to the clock.
        map.Dispose();
        _game.Run(1);
        question.Dispose();
        _game.Run(2);

        Assert.Equal(2, Time.Elapsed, tolerance: 0.001);
    }

    [Fact]
    public void A_cancelled_wait_ends_in_the_next_frame_and_not_in_the_code_that_cancels()
    {
        using var source = new CancellationTokenSource();
        Task wait = Frame.Delay(100, source.Token);

        source.Cancel();
        // Cancelling only marks the wait. What follows it runs in a frame, and not in the middle
        // of the caller's code.
        Assert.False(wait.IsCompleted);
        _game.RunFrame();

        Assert.True(wait.IsCanceled);
    }

    [Fact]
    public void A_condition_that_throws_fails_its_own_task()
    {
        Task wait = Frame.Until(() => throw new DivideByZeroException(), default);

        Assert.Throws<DivideByZeroException>(() => _game.RunUntilDone(wait));
    }

    [Fact]
    public void A_completion_source_resumes_its_waiter_inside_the_call()
    {
        TaskCompletionSource bell = new();
        Task listener = Listen();

        bell.SetResult();

        // No frame has run since SetResult, so the listener must have been resumed by that call.
        Assert.True(listener.IsCompleted);

        async Task Listen() => await bell.Task;
    }

    [Fact]
    public void An_event_is_heard_once_and_then_left()
    {
        Action<int>? rolled = null;
        Task<int> roll = Frame.Event<int>(listener => rolled += listener, listener => rolled -= listener, default);

        rolled!(4);
        // This call would fail on null if the first had already removed the listener. It stays
        // until frames run, but keeps the first value.
        rolled(6);

        Assert.Equal(4, _game.RunUntilDone(roll));
        Assert.Null(rolled);
    }

    [Fact]
    public void In_a_dead_heat_the_lower_side_wins_and_the_rest_are_cancelled()
    {
        Task? slow = null;

        // The tasks at index 1 and 2 end in the same frame. The race token cancels the slow one,
        // which notices in the frame run afterwards.
        int winner = _game.RunUntilDone(Frame.WhenAny(
            default, race => slow = Frame.Delay(9, race), race => Frame.Delay(1, race), race => Frame.Delay(1, race)));
        _game.RunFrame();

        Assert.Equal(1, winner);
        Assert.True(slow!.IsCanceled);
    }

    [Fact]
    public void Waiting_for_all_ends_with_the_first_failure()
    {
        // The other delay has 98 seconds to go when the limit is reached, so waiting for it would
        // fail the test.
        Task all = Frame.WhenAll(Frame.Delay(100, default), FailSoon());

        Assert.Throws<InvalidOperationException>(() => _game.RunUntilDone(all, atMost: 2));
    }

    [Fact]
    public void The_failure_of_a_dropped_task_is_logged_under_its_owner()
    {
        FailSoon().Drop(_game.Scenes.Current);

        Assert.Contains("Empty: the line broke", Assert.Throws<LoggedErrorException>(() => _game.Run(2)).Message);
    }

    [Fact]
    public void Background_work_logs_to_its_game_and_comes_back_to_its_thread()
    {
        Task<int> work = Work();

        // The limit is in game time, which rushes ahead while the other thread needs real time, so
        // it is set out of reach. This exception comes from the log and not from the task, which
        // can therefore be awaited again.
        Assert.Throws<LoggedErrorException>(() => _game.RunUntilDone(work, atMost: float.MaxValue));

        Assert.Equal(Environment.CurrentManagedThreadId, _game.RunUntilDone(work, atMost: float.MaxValue));

        static async Task<int> Work()
        {
            await Task.Run(() => Log.Error("from afar"));
            return Environment.CurrentManagedThreadId;
        }
    }

    [Fact]
    public void Steady_waiting_makes_no_garbage()
    {
        Tick().Drop();
        // Lets the first rounds allocate whatever is made only once, before the bytes are counted.
        _game.Run(1);

        Assert.Equal(0, Garbage.BytesOf(() => _game.Run(10)));

        async Task Tick()
        {
            // The loop ends when the scene's token is cancelled and the delay throws.
            while (true)
                await Frame.Delay(0.05f, _game.Scenes.Current.Token);
        }
    }

    static async Task FailSoon()
    {
        await Frame.Delay(1, default);
        throw new InvalidOperationException("the line broke");
    }
}
