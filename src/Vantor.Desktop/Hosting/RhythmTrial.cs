namespace Vantor.Desktop.Hosting;

/// <summary>
/// On some desktops, waiting for the display halves the frame rate. When frames come slowly although the game has time to spare,
/// this tries once whether they come faster without waiting, and keeps the better way.
/// </summary>
sealed class RhythmTrial(Action<bool> waitForDisplay)
{
    const int FramesPerRound = 90;

    int _frames, _late;
    int? _lateWhileWaiting;
    bool _isDecided;

    /// <summary>Takes the seconds between two frames, those of them that the game worked, and those that a frame should take.</summary>
    public void Note(double interval, double busy, double period)
    {
        if (_isDecided)
            return;
        _late += interval > 1.5 * period && busy < period ? 1 : 0;
        if (++_frames < FramesPerRound)
            return;
        EndRound();
        (_frames, _late) = (0, 0);
    }

    void EndRound()
    {
        if (_lateWhileWaiting is { } before)
        {
            _isDecided = true;
            waitForDisplay(_late > before / 2);
        }
        else if (_late > FramesPerRound / 2)
        {
            _lateWhileWaiting = _late;
            waitForDisplay(false);
        }
    }
}
