using System.Collections.Concurrent;

namespace Engine;

/// <summary>The way back to a game's thread: after awaiting background work, a task goes on here, in the next frame.</summary>
sealed class GameThread : SynchronizationContext
{
    readonly int _id = Environment.CurrentManagedThreadId;
    readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _mail = [];

    public bool IsCurrent => Environment.CurrentManagedThreadId == _id;

    public override SynchronizationContext CreateCopy() => this;

    public override void Post(SendOrPostCallback d, object? state) => _mail.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (IsCurrent)
            d(state);
        else
            throw new NotSupportedException("Another thread may post to the game, but not wait for it.");
    }

    /// <summary>Runs what has arrived so far. What that posts in turn is left for the next frame.</summary>
    public void RunPosted()
    {
        int arrived = _mail.Count;
        while (arrived-- > 0 && _mail.TryDequeue(out (SendOrPostCallback Callback, object? State) letter))
        {
            try
            {
                letter.Callback(letter.State);
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
    }
}
