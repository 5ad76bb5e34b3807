namespace Engine;

/// <summary>All tasks that wait for a frame. They go on in the order in which they began to wait.</summary>
sealed class Waits
{
    readonly List<Wait> _line = [];
    readonly Stack<Wait> _idle = [];

    public FrameTask Add(in Awaited awaited)
    {
        if (awaited.CancelledBy is { } token)
            return new(ValueTask.FromCanceled(token));
        if (!_idle.TryPop(out Wait? wait))
            wait = new(_idle);
        _line.Add(wait);
        return new(wait.Begin(awaited));
    }

    public void EndDue(GameTime now) => Sweep(now, static (wait, now) => wait.EndIfCancelled() || wait.EndIfDue(now));

    /// <summary>Lets cancelled tasks clean up between frames, also those that their cleaning up cancels.</summary>
    public void EndCancelled()
    {
        while (Sweep(0, static (wait, _) => wait.EndIfCancelled()) > 0)
        {
        }
    }

    /// <summary>Returns how many ended. Waits that begin meanwhile line up behind, and aren't asked yet.</summary>
    int Sweep<T>(T argument, Func<Wait, T, bool> tryEnd)
    {
        int asked = _line.Count;
        int ended = 0;
        for (int i = 0; i < asked; i++)
        {
            if (tryEnd(_line[i], argument))
                ended++;
            else if (ended > 0)
                _line[i - ended] = _line[i];
        }
        _line.RemoveRange(asked - ended, ended);
        return ended;
    }
}
