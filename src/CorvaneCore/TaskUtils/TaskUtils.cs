namespace CorvaneCore.TaskUtils;

/// <summary>Waits that the frame loop doesn't offer by itself.</summary>
public static class TaskUtils
{
    /// <summary>Waits for a span of the world's time, not counting the frames in which <paramref name="isPaused"/> is true.</summary>
    public static async Task PausableDelayAsync(TimeSpan delay, Func<bool> isPaused, CancellationToken cancellationToken)
    {
        // Counted from 0 in a double: added to a float clock, a frame would no longer register after a day and a half of play.
        for (double counted = 0; counted < delay.TotalSeconds; counted += isPaused() ? 0 : Time.Delta)
            await Frame.Next(cancellationToken);
    }
}
