namespace Engine;

/// <summary>
/// Tells the presses that were meant from those that only hit, for mouse and keys alike. Hands are faster than eyes, so
/// what has just come into view takes no press, and a run of presses keeps the aim of its first.
/// </summary>
sealed class Intent
{
    /// <summary>Nobody has seen a thing and pressed it sooner than this.</summary>
    const double Glance = 0.35;

    /// <summary>Ends a run: longer than the gap of a double click.</summary>
    const double Pause = 0.6;

    /// <summary>The same for who presses without looking, as when he walks by clicks or hurries words: his rhythm is slower.</summary>
    const double BlindPause = 0.8;

    /// <summary>A slow frame is no pause: the player hasn't seen yet what it brings.</summary>
    const float LongestFrame = 0.1f;

    Aim _meant;
    Hand _hand;
    int _count;
    double _began, _last = double.NegativeInfinity, _lastHeard = double.NegativeInfinity, _nobodyWaited;

    /// <summary>In seconds.</summary>
    public double Now { get; private set; }

    bool IsRun => Now - _last < (_meant.IsBlind ? BlindPause : Pause);

    /// <summary>Whether a press would go to something that the player hasn't meant.</summary>
    public bool IsStray(Aim aim, Hand hand)
    {
        if (aim.IsNothing)
            return false;
        bool isSameHand = IsRun && hand.IsLike(_hand);
        if (IsRun && aim == _meant)
            return isSameHand && _lastHeard >= _began && aim.Control is { Repeats: Repeats.Ignored };

        // What leads back may be hammered with its key; what does no harm, from before it is there, or once the rest has long been over.
        bool isWayBack = hand.Key is not null && aim.Control?.Keys.Contains(Key.Escape) == true;
        bool goesOn = aim.IsHarmless && (_meant.IsNothing || Now - _lastHeard > BlindPause);
        if (isSameHand && !isWayBack && !goesOn)
            return true;

        bool isBlind = IsRun && _meant.IsBlind && _count > 1 && !isWayBack;
        if (aim.Control is { Repeats: Repeats.Anticipated } && !(isBlind && _meant.IsWait))
            return false;
        return InViewSince(aim) > (isBlind ? Math.Min(_began, Now - Glance) : Now - Glance);
    }

    /// <summary>Returns whether the press counts.</summary>
    /// <param name="isSure">Takes it as meant, whatever it meets.</param>
    public bool Add(Aim aim, Hand hand, bool isSure)
    {
        bool isStray = !isSure && IsStray(aim, hand), isAimed = !isStray && aim != _meant && !(aim.IsNothing && _meant.IsBlind);
        if (isSure || !IsRun || isAimed)
            (_meant, _hand, _began, _count) = (isStray ? default : aim, hand, Now, 0);
        else if (!isStray || hand.IsLike(_hand))
            _hand = hand;   // it may slip a little further with each press
        _count++;
        if (!isStray && aim.Control is not { CanInteract: false })
            _lastHeard = Now;
        _last = Now;
        return !isStray;
    }

    /// <param name="isAwaited">Whether somebody waits for any press.</param>
    public void EndFrame(float seconds, bool isAwaited)
    {
        Now += MathF.Min(seconds, LongestFrame);
        if (!isAwaited)
            _nobodyWaited = Now;
    }

    double InViewSince(Aim aim) => aim.IsWait ? _nobodyWaited : aim.Control?.InViewSince ?? double.NegativeInfinity;

    /// <summary>What a press comes to: a wait for any press, or else a control, or nothing.</summary>
    /// <param name="Behind">What the control stands for at that place, as <see cref="Element.FindBehind"/> says.</param>
    public readonly record struct Aim(bool IsWait, Element? Control, object? Behind)
    {
        public bool IsNothing => !IsWait && Control is null;

        public bool IsHarmless => IsWait || Control is { Repeats: Repeats.Expected or Repeats.Anticipated };

        /// <summary>Whether it is pressed again and again without looking.</summary>
        public bool IsBlind => IsWait || (Control is { Repeats: Repeats.Expected } && Behind is null);
    }

    /// <summary>A key, or the place of the pointer in canvas units.</summary>
    public readonly record struct Hand(Key? Key, Vector2 Place)
    {
        /// <summary>How far a hand slips between two clicks without aiming anew.</summary>
        const float Slip = 32;

        public bool IsLike(Hand other) => Key == other.Key && Vector2.Distance(Place, other.Place) <= Slip;
    }
}
