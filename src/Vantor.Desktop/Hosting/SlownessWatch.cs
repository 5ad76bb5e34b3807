namespace Vantor.Desktop.Hosting;

/// <summary>Tells a machine that can't keep up from one that stumbles now and then.</summary>
sealed class SlownessWatch
{
    /// <summary>In seconds. Well below the thrifty pace, and below what waiting for the display can make of 60 frames a second.</summary>
    const float SlowFrame = 1f / 24;

    const float SecondsPerRound = 5, SlowShare = 0.75f;

    /// <summary>So that a load, or a machine that slept, can't fill a round.</summary>
    const float MostPerFrame = 0.25f;

    float _seconds;
    int _frames, _slow;

    /// <summary>Takes the length of each frame. True at the end of a round in which most were slow.</summary>
    public bool IsTooSlow(float frameSeconds)
    {
        _seconds += MathF.Min(frameSeconds, MostPerFrame);
        _frames++;
        _slow += frameSeconds > SlowFrame ? 1 : 0;
        if (_seconds < SecondsPerRound)
            return false;
        bool isTooSlow = _slow > _frames * SlowShare;
        (_seconds, _frames, _slow) = (0, 0, 0);
        return isTooSlow;
    }
}
