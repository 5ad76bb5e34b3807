/*
 * Checks the helpers that carry the outcome of a task to callbacks on the game's thread, and the
 * one that limits how long a task may take. The callback tests let the game run until the callback
 * is heard, and the others await the task through the game.
 */
using Tessary.Platform.Metagame.Tasks;

namespace Tessary.Platform.Tests.Metagame;

public sealed class TaskHelperTests : PlatformTest
{
    /// <summary>
    /// Long enough that the task's own end decides, not the time-out.
    /// </summary>
    const int Patient = 60_000;

    static readonly Task Cancelled = Task.FromCanceled(new(canceled: true));

    [Fact]
    public void The_action_runs_on_the_pool_and_its_callback_on_the_games_thread()
    {
        int main = Environment.CurrentManagedThreadId;

        (int worker, int caller) = Game.Answer<(int, int)>(heard => new TaskDispatcher(Platform.Threading).Dispatch(
            () => Task.FromResult(Environment.CurrentManagedThreadId), (int thread) => heard((thread, Environment.CurrentManagedThreadId))));

        Assert.NotEqual(main, worker);
        Assert.Equal(main, caller);
    }

    /// <summary>
    /// Both callbacks are the same delegate, so the text alone tells which one ran.
    /// </summary>
    [Theory]
    [InlineData(null, "result")]
    [InlineData("error", "error")]
    public void An_error_counts_even_beside_a_result(string? error, string heard) => Assert.Equal(heard, Game.Answer<string>(
        hear => Task.FromResult(("result", error)).ToCallbacks(Platform.Threading, hear, hear)));

    [Fact]
    public void A_cancelled_task_arrives_as_a_failed_one()
    {
        // IsFaulted is false for a task that is merely cancelled, so this shows that the outcome
        // was converted.
        Assert.True(Game.Answer<Task>(heard => Cancelled.ToCallbacks(Platform.Threading, heard)).IsFaulted);
        Assert.False(Game.Answer<bool>(heard => Cancelled.ToCallbacks(Platform.Threading, () => heard(true), () => heard(false))));
    }

    [Fact]
    public void The_first_of_the_end_and_the_time_out_decides()
    {
        Assert.Equal(7, Game.Await(Task.FromResult(7).WithTimeout(Patient)));
        Assert.False(Game.Await(Cancelled.WithTimeout(Patient)));
        Assert.Throws<IOException>(() => Game.Await(Task.FromException<int>(new IOException()).WithTimeout(Patient)));
        // This task never ends, so only the time-out can decide.
        Assert.Throws<TaskCanceledException>(() => Game.Await(new TaskCompletionSource<int>().Task.WithTimeout(1)));
    }
}
