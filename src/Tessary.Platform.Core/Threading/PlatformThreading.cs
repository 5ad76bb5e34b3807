/*
 * Runs functions on the game's thread or the pool and hands the result, error or cancellation back
 * in a task. The Action overloads and DispatchAfter all end in the generic Dispatch, which first
 * wraps the function for native use if asked, then picks the thread. Background work also
 * completes on the game's thread.
 */
using Tessary.Platform.Desktop;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Threading;

/// <summary>Dispatches to the thread of the game that made it, or to the pool. Any thread may call it.</summary>
public sealed class PlatformThreading : IPlatformThreading
{
    readonly Game _game = Game.Current;
    readonly IPlatformLibrary _library = DesktopLayer.Current.Platform;

    public IPlatformLogger? Logger { get; set; }

    public async Task<T> Dispatch<T>(Func<T> function, DispatchOptions? options = null, CancellationToken cancellationToken = default)
    {
        // Null becomes the struct's default, whose ThreadType is Main; new() would send the work
        // to the pool.
        DispatchOptions chosen = options.GetValueOrDefault();
        function = AttachFunctionInNativeThreadIfNeeded(function, chosen);
        switch (chosen.ThreadType)
        {
            case ThreadType.Main:
                await _game.SwitchToItsThread();
                // The token is read after the switch, so a cancellation during the wait still
                // stops the function.
                cancellationToken.ThrowIfCancellationRequested();
                return function();

            case ThreadType.Background:
                try
                {
                    // The token only keeps the function from starting. Once it runs, it has to end
                    // by itself.
                    return await Task.Run(function, cancellationToken).ConfigureAwait(false);
                }
                finally
                {
                    // In a finally, so that a failure or a cancellation also reaches the game's
                    // thread before the task completes.
                    await _game.SwitchToItsThread();
                }

            default:
                throw new ArgumentOutOfRangeException(nameof(ThreadType), chosen.ThreadType, "Invalid thread type.");
        }
    }

    public async Task<T> DispatchAfter<T>(
        int milliseconds, Func<T> function, DispatchOptions? options = null, CancellationToken cancellationToken = default)
    {
        await _game.SwitchToItsThread();
        // Frame.Delay takes seconds: 250 milliseconds become 0.25.
        await Frame.Delay(milliseconds / 1000f, cancellationToken);
        return await Dispatch(function, options, cancellationToken);
    }

    public Task Dispatch(Action action, DispatchOptions? options = null, CancellationToken cancellationToken = default) =>
        Dispatch(AsFunction(action), options, cancellationToken);

    public Task DispatchAfter(int milliseconds, Action action, DispatchOptions? options = null, CancellationToken cancellationToken = default) =>
        DispatchAfter(milliseconds, AsFunction(action), options, cancellationToken);

    static Func<bool> AsFunction(Action action) => () =>
    {
        action();
        return true;
    };

    Func<T> AttachFunctionInNativeThreadIfNeeded<T>(Func<T> function, DispatchOptions options)
    {
        if (!options.ShouldUseNativeThread)
            return function;
        if (options.ThreadType == ThreadType.Main)
        {
            Logger?.LogWarning("A function dispatched to the main thread was flagged to attach to native. "
                + "Function will not attach to native but will continue to run on main thread.");
            return function;
        }
        // Attaching happens inside the wrapper because it concerns the pool thread that runs the
        // function, not the caller's. The finally detaches before that thread goes back to the
        // pool.
        return () =>
        {
            _library.AttachCurrentThread();
            try
            {
                return function();
            }
            finally
            {
                _library.DetachCurrentThread();
            }
        };
    }
}
