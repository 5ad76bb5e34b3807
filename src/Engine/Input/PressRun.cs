namespace Engine;

/// <summary>Presses of the mouse, or of one key, that follow each other without a pause.</summary>
sealed class PressRun(Intent intent, bool isKey)
{
    /// <summary>Nobody has seen a thing and pressed it sooner than this.</summary>
    const double Glance = 0.35;

    /// <summary>What follows sooner is the second half of a double click, or hammering.</summary>
    const double DoubleClick = 0.4;

    /// <summary>Ends a run.</summary>
    const double Pause = 0.6;

    /// <summary>The same for who presses without looking, as when he walks by clicks or hurries words: his rhythm is slower.</summary>
    const double BlindPause = 0.8;

    /// <summary>In canvas units: how far a hand slips between two clicks without aiming anew.</summary>
    const float Slip = 32;

    Intent.Aim _meant;
    Vector2 _place;
    int _count;
    double _began, _last = double.NegativeInfinity, _lastHeard = double.NegativeInfinity;

    bool GoesOn => intent.Now - _last < (_meant.IsBlind ? BlindPause : Pause);

    /// <summary>Whether a press would go to something that the player hasn't meant.</summary>
    /// <param name="place">Of the pointer, in canvas units.</param>
    public bool IsStray(Intent.Aim aim, Vector2 place = default)
    {
        if (aim.IsNothing)
            return false;
        bool isInPlace = GoesOn && IsNear(place);
        if (GoesOn && aim == _meant)
            return isInPlace && intent.Now - _last < DoubleClick && _lastHeard >= _began && aim.Control is { Repeats: Repeats.Ignored };

        // A key may be hammered to get back; and what does no harm may be pressed from before it is there, or once the rest has long been over.
        bool isWayBack = isKey && aim.Control?.Keys.Contains(Key.Escape) == true;
        bool mayFollow = aim.IsHarmless && (_meant.IsNothing || intent.Now - _lastHeard > BlindPause);
        if (isInPlace && !isWayBack && !mayFollow)
            return true;

        bool isBlind = GoesOn && _meant.IsBlind && _count > 1 && !isWayBack;
        if (aim.Control is { Repeats: Repeats.Anticipated } && !(isBlind && _meant.IsWait))
            return false;
        double seen = intent.Now - Glance;
        return intent.InViewSince(aim) > (isBlind ? Math.Min(_began, seen) : seen);
    }

    /// <summary>Returns whether the press counts.</summary>
    /// <param name="isSure">Takes it as meant, whatever it meets.</param>
    /// <inheritdoc cref="IsStray" path="/param"/>
    public bool Add(Intent.Aim aim, Vector2 place, bool isSure)
    {
        bool isStray = !isSure && IsStray(aim, place), isAimed = !isStray && aim != _meant && !(aim.IsNothing && _meant.IsBlind);
        if (isSure || !GoesOn || isAimed)
            (_meant, _place, _began, _count) = (isStray ? default : aim, place, intent.Now, 0);
        else if (!isStray || IsNear(place))
            _place = place;   // it may slip a little further with each press
        _count++;
        if (!isStray && aim.Control is not { CanInteract: false })
            _lastHeard = intent.Now;
        _last = intent.Now;
        return !isStray;
    }

    /// <summary>Or it would keep the scene of its control alive.</summary>
    public void ForgetIfOver()
    {
        if (!GoesOn)
            _meant = default;
    }

    bool IsNear(Vector2 place) => Vector2.Distance(place, _place) <= Slip;
}
