/*
 * Checks the coroutine that yields a value, by running one small routine on a component of the
 * scene. Its steps write to a shared story, and so does its Finished event, so the order of the
 * lines shows how it ended: with a value, without one, with an error, by cancelling or with its
 * owner. The routine waits a second before its second step, which each test supplies, and the
 * tests run the game to either side of that moment.
 */
using System.Collections;
using KVR;

namespace Tessary.Platform.Tests.OlderLibrary;

public sealed class CoroutineTests : PlatformTest
{
    readonly List<string> _story = [];
    readonly Runner _runner;

    public CoroutineTests() => _runner = Game.Scenes.Current.Child("Runner").Add<Runner>();

    [Fact]
    public void It_waits_as_it_is_told_and_ends_with_its_first_value()
    {
        Coroutine<string> routine = Start(() => "found");
        // The routine is still in its wait of one second, so there is no value to ask for.
        Game.Run(0.9f);
        Assert.Throws<InvalidOperationException>(() => routine.Value);

        Game.Run(1);
        // Cancelling after the end changes nothing. "went on" is missing from the story because
        // the first value ends the routine, though its finally block still runs.
        routine.Cancel();

        Assert.Equal(("found", false), ((string)routine, routine.IsCancelled));
        Assert.Equal(["began", "cleaned up", "finished"], _story);
    }

    [Fact]
    public void It_can_end_without_a_value()
    {
        // Null does not count as a value, so the routine goes on to its last line.
        Coroutine<string> routine = Start(() => null);
        Game.Run(2);

        Assert.False(routine.HasValue);
        Assert.Equal(["began", "went on", "cleaned up", "finished"], _story);
    }

    [Fact]
    public void An_error_is_kept_for_whoever_asks_for_the_value()
    {
        Coroutine<string> routine = Start(() => throw new IOException());
        // The error does not escape into the game's frames; it is thrown only when the value is
        // read.
        Game.Run(2);

        Assert.Throws<IOException>(() => routine.Value);
        Assert.Equal(["began", "cleaned up", "finished"], _story);
    }

    [Fact]
    public void Cancelling_finishes_it_once()
    {
        Coroutine<string> routine = Start(() => "found");

        // No frame has run yet, but "began" is in the story, so the first step runs as part of the
        // start.
        routine.Cancel();
        routine.Cancel();
        Game.Run(2);

        Assert.True(routine.IsCancelled);
        Assert.Throws<OperationCanceledException>(() => routine.Value);
        Assert.Equal(["began", "cleaned up", "finished"], _story);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_step_that_cancels_its_own_routine_has_no_other_outcome(bool fails)
    {
        Coroutine<string> routine = null!;
        // The lambda uses the variable it is assigned to. That works because the second step runs
        // a second later, when the assignment is done.
        routine = Start(() =>
        {
            routine.Cancel();
            // Whether the step then throws or returns a value, the cancelling stands and the
            // routine finishes once.
            return fails ? throw new IOException() : "late";
        });

        Game.Run(2);

        Assert.Equal((true, false), (routine.IsCancelled, routine.HasValue));
        Assert.Single(_story, "finished");
    }

    [Fact]
    public void Other_steps_can_wait_for_its_end()
    {
        _runner.StartCoroutine(Waiting());

        Game.Run(2);

        Assert.Equal(["began", "cleaned up", "finished", "found"], _story);

        IEnumerator Waiting()
        {
            Coroutine<string> routine = Start(() => "found");
            // The cast gives the runner something it can wait for. "finished" comes before
            // "found", so the waiter goes on only after the event.
            yield return (Routine)routine;
            _story.Add(routine.Value);
        }
    }

    [Fact]
    public void It_never_finishes_when_its_owner_dies()
    {
        Start(() => "found");

        // Unlike cancelling, this runs neither the finally block nor the event.
        _runner.Object.Destroy();
        Game.Run(2);

        Assert.Equal(["began"], _story);
    }

    Coroutine<string> Start(Func<string?> secondStep)
    {
        Coroutine<string> routine = _runner.StartCoroutine<string>(Steps(secondStep));
        // Added after the start, yet in time, since the first step always ends in a wait.
        routine.Finished += () => _story.Add("finished");
        return routine;
    }

    IEnumerator Steps(Func<string?> secondStep)
    {
        try
        {
            _story.Add("began");
            yield return TimeSpan.FromSeconds(1);
            yield return secondStep();
            _story.Add("went on");
        }
        finally
        {
            _story.Add("cleaned up");
        }
    }

    sealed class Runner : Component;
}
