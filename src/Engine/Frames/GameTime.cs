namespace Engine;

/// <summary>The two clocks of the frame loop, in seconds: the world's, which can be slowed and stopped, and the unscaled one.</summary>
public sealed class GameTime
{
    /// <summary>No frame moves the world further than this, so that a dragged window or a stalled disk decides no fight.</summary>
    const float LongestDelta = 0.3f;

    readonly HashSet<Hold> _holds = [];

    /// <summary>The number of the present frame.</summary>
    public long Frame { get; private set; }

    public float Delta { get; private set; }
    public double Elapsed { get; private set; }

    public float UnscaledDelta { get; private set; }
    public double UnscaledElapsed { get; private set; }

    /// <summary>The world's pace: 1 as usual, 0 standing still.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Whether <see cref="Pause"/> holds the world.</summary>
    public bool IsPaused => _holds.Count > 0;

    /// <summary>Stops the world until the result is disposed, and every other pause is as well.</summary>
    public IDisposable Pause()
    {
        var hold = new Hold(_holds);
        _holds.Add(hold);
        return hold;
    }

    internal void Advance(float seconds, bool isStopped)
    {
        Frame++;
        UnscaledElapsed += UnscaledDelta = seconds;
        Elapsed += Delta = isStopped || IsPaused ? 0 : Scale * MathF.Min(seconds, LongestDelta);
    }

    sealed class Hold(HashSet<Hold> all) : IDisposable
    {
        public void Dispose() => all.Remove(this);
    }
}
