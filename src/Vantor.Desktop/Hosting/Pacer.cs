namespace Vantor.Desktop.Hosting;

/// <summary>
/// Says when the next frame is due. Frames are planned on a steady beat, so sleeping too long once is made up for,
/// and a display that has the same rhythm leaves nothing to wait for. All times are in seconds.
/// </summary>
sealed class Pacer
{
    /// <summary>A frame this close to the beat counts as exactly one: the noise of the clock would make motion shiver.</summary>
    const double Noise = 0.002;

    double? _told;

    public double Due { get; private set; }

    /// <summary>Returns the length of the frame that begins now. What is rounded away is carried over, so no time is lost.</summary>
    public float BeginFrame(double now, double period)
    {
        double passed = now - (_told ?? now - period);
        double length = Math.Abs(passed - period) < Noise ? period : Math.Max(0, passed);
        _told = now - passed + length;
        Due = now - Due > period ? now + period : Due + period;
        return (float)length;
    }
}
