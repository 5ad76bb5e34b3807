namespace Engine;

/// <summary>
/// Clicks that follow each other without a pause. They are meant for what the first of them met:
/// whatever opens, appears or slides under the pointer meanwhile hasn't been seen yet, and takes none of them.
/// </summary>
sealed class ClickRun(Game game)
{
    /// <summary>Longer than the gaps of a double click or of hasty walking, shorter than it takes to read an answer and aim at it.</summary>
    const float PauseSeconds = 0.5f;

    /// <summary>A dialog that has come up over the ground takes no click sooner than this: nobody has seen it yet, however slowly he clicks.</summary>
    const float SurpriseSeconds = 0.35f;

    /// <summary>In canvas units: how far a hand slips between two clicks without aiming anew.</summary>
    const float Slip = 32;

    Aim _meant;
    Vector2 _lastPlace;
    int _taken, _strays;
    float _calmSeconds = PauseSeconds, _coveredSeconds;

    bool IsOver => _calmSeconds >= PauseSeconds;

    /// <summary>The ground that was clicked last, if a dialog lies over it.</summary>
    bool IsGroundCovered => _meant.Listener is { Repeats: Repeats.Expected } ground && game.Pointer.IsBehindModal(ground.OrNull?.Canvas);

    public bool IsStray(Aim aim, Vector2 place)
    {
        if (IsOver && !(IsGroundCovered && _coveredSeconds < SurpriseSeconds))
            return false;
        bool rests = Vector2.Distance(place, _lastPlace) <= Slip;
        if (aim == _meant)
            return rests && _taken > 0 && aim.Listener is { Repeats: Repeats.Ignored };
        if (IsBlindTo(aim))
            return true;
        if (aim.Listener is { Repeats: Repeats.Anticipated } && _meant is { IsAwaited: false, Listener: not { Repeats: Repeats.Ignored } })
            return false;

        // Where a click can do no harm, only the second half of a double click is held back: who clicks on wants to go on.
        return rests && (_strays == 0 || !aim.IsHarmless);
    }

    /// <summary>Returns whether the press counts.</summary>
    public bool Add(Aim aim, Vector2 place)
    {
        bool isStray = IsStray(aim, place);
        if (isStray)
        {
            _strays++;
        }
        else
        {
            int before = !IsOver && aim == _meant ? _taken : 0;
            (_meant, _taken, _strays) = (aim, aim.Listener is { CanInteract: false } ? before : before + 1, 0);
        }
        (_lastPlace, _calmSeconds) = (place, 0);
        return !isStray;
    }

    /// <summary>Only frames without a press count, so that a slow one isn't taken for a pause.</summary>
    public void Rest(float seconds)
    {
        _calmSeconds += seconds;
        _coveredSeconds = IsGroundCovered ? _coveredSeconds + seconds : 0;
    }

    public void End() => (_calmSeconds, _coveredSeconds) = (PauseSeconds, SurpriseSeconds);

    /// <summary>Who walks by clicks, or hammers through a wait, moves the mouse as well. That isn't aiming at what has just come up.</summary>
    bool IsBlindTo(Aim aim) => _meant.Listener is { Repeats: Repeats.Expected }
        ? aim.IsAwaited || IsGroundCovered
        : _meant.IsAwaited && _taken > 1 && !aim.IsHarmless;

    /// <summary>What a press would come to: a wait for any press, or else an element, or nothing.</summary>
    public readonly record struct Aim(bool IsAwaited, Element? Listener)
    {
        public bool IsHarmless => Listener is null or { Repeats: Repeats.Expected };
    }
}
