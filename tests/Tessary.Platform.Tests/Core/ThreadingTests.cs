/*
 * Checks on which thread dispatched work runs, when it runs and how it reports failure. Frames are
 * run by hand, through RunFrame, Run or Await, so a test can look at a task before and after the
 * game has moved on.
 */
using Tessary.Platform.Desktop;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Tests.Core;

public sealed class ThreadingTests : PlatformTest
{
    IPlatformThreading Threading => Platform.Threading;

    [Fact]
    public void Work_for_the_main_thread_runs_at_once_from_there_and_in_the_next_frame_from_elsewhere()
    {
        IPlatformThreading threading = Threading;
        Assert.True(threading.Dispatch(() => { }).IsCompletedSuccessfully);

        Task<bool>? handedOver = null;
        var other = new Thread(() => handedOver = threading.Dispatch(() => Game.IsOnItsThread));
        other.Start();
        // Once the thread has ended, Dispatch has surely returned, and as no frame has run since,
        // the work must still be waiting.
        other.Join();
        Assert.False(handedOver!.IsCompleted);
        Game.RunFrame();

        Assert.True(handedOver.IsCompleted);
        Assert.True(Game.Await(handedOver));
    }

    [Fact]
    public void Background_work_is_attached_while_it_runs_and_ends_on_the_main_thread()
    {
        var library = new Attaching(Layer);
        Layer.Replace<IPlatformLibrary>(library);
        // Holds the work back until the continuation is attached. On a task that had already
        // ended, ExecuteSynchronously would run it right here on the game's thread, and the test
        // would prove nothing.
        using var go = new ManualResetEventSlim();

        Task<(bool, int)> work =
            Threading.Dispatch(() => (go.Wait(60_000) && Game.IsOnItsThread, library.Attached), new(ShouldUseNativeThread: true));
        Task<bool> ending = work.ContinueWith(_ => Game.IsOnItsThread, TaskContinuationOptions.ExecuteSynchronously);
        go.Set();

        Assert.Equal((false, 1), Game.Await(work));
        Assert.True(Game.Await(ending));
        // Zero shows both that the background work was detached again and that work on the main
        // thread isn't attached, despite the flag.
        Assert.Equal(0, Game.Await(Threading.Dispatch(() => library.Attached, new(ThreadType.Main, ShouldUseNativeThread: true))));
        Assert.True(HasLogged(LogLevel.Warning, "A function dispatched to the main thread was flagged to attach to native."));
    }

    [Fact]
    public void A_delay_is_never_inline_and_stands_still_with_the_game()
    {
        (Task none, Task twoSeconds) = (Threading.DispatchAfter(0, () => { }), Threading.DispatchAfter(2000, () => { }));
        Assert.False(none.IsCompleted);

        // The five paused seconds must not count. Then 1.9 seconds fall short of the two, and 0.2
        // more make 2.1.
        using (Game.Time.Pause())
            Game.Run(seconds: 5);
        Game.Run(seconds: 1.9f);
        Assert.Equal((true, false), (none.IsCompleted, twoSeconds.IsCompleted));

        Game.Run(seconds: 0.2f);
        Assert.True(twoSeconds.IsCompletedSuccessfully);
    }

    [Fact]
    public void Whatever_goes_wrong_travels_in_the_task()
    {
        // None of these calls may throw by itself. The invalid type, the exception and the
        // cancelled token show up when the task is looked at.
        Task nowhere = Threading.Dispatch(() => { }, new((ThreadType)2));
        Task failing = Threading.Dispatch(() => throw new FormatException(), new DispatchOptions());
        Task cancelled = Threading.Dispatch(() => Assert.Fail("It ran."), cancellationToken: new(canceled: true));

        Assert.StartsWith("Invalid thread type.", Assert.Throws<ArgumentOutOfRangeException>(() => Game.Await(nowhere)).Message);
        Assert.Throws<FormatException>(() => Game.Await(failing));
        Assert.True(cancelled.IsCanceled);
    }

    sealed class Attaching(DesktopLayer layer) : DesktopPlatformLibrary(layer, TimeProvider.System)
    {
        /// <summary>
        /// Attachments minus detachments, so 1 means attached right now and 0 means balanced.
        /// </summary>
        public int Attached { get; private set; }

        public override void AttachCurrentThread() => Attached++;

        public override void DetachCurrentThread() => Attached--;
    }
}
