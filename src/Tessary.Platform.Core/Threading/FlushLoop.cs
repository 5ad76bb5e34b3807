using Tessary.Platform.ApplicationEvents;

namespace Tessary.Platform.Threading;

/// <summary>The beat of an upload: on the pool at intervals of real time, once more when the player leaves, and not until he is back.</summary>
sealed class FlushLoop
{
    readonly TimeProvider _clock = Game.Current.Clock;
    readonly Func<int?> _intervalInMilliseconds;
    readonly Func<Task> _flush;
    CancellationTokenSource? _running;

    /// <param name="intervalInMilliseconds">Asked before each wait. Without an answer there is no beat.</param>
    public FlushLoop(ILifecycleEventObserver application, Func<int?> intervalInMilliseconds, Func<Task> flush)
    {
        (_intervalInMilliseconds, _flush) = (intervalInMilliseconds, flush);
        application.ApplicationEnteredBackground += FlushAndPause;
        application.ApplicationEnteredForeground += Resume;
        Game.Current.Quitting += FlushAndPause;
        Resume();
    }

    public void Pause()
    {
        _running?.Cancel();
        _running = null;
    }

    public void Resume()
    {
        if (_running is null)
            _ = Beat((_running = new()).Token);
    }

    /// <summary>The batch is on its way when this returns. Waiting for its answer would block the thread that has to take it.</summary>
    void FlushAndPause()
    {
        Pause();
        _ = Flush();
    }

    async Task Beat(CancellationToken token)
    {
        while (_intervalInMilliseconds() is { } interval)
        {
            await Task.Delay(TimeSpan.FromMilliseconds(Math.Max(interval, 1)), _clock, token).ConfigureAwait(false);
            await Flush().ConfigureAwait(false);
        }
    }

    /// <summary>A failure costs its batch and nothing else. It isn't logged, since that line would be uploaded in turn.</summary>
    async Task Flush()
    {
        try
        {
            await _flush().ConfigureAwait(false);
        }
        catch (Exception error)
        {
            Log.Trace($"An upload has failed. {error}");
        }
    }
}
