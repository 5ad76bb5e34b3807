namespace Engine;

/// <summary>
/// Tells the presses that were meant from those that only hit, for mouse and keys alike. Hands are faster than eyes: a first press needs
/// a glance at what it meets, and who began with something else a long look. What can't be undone needs a pause, and so does the ground
/// behind somebody who was clicked.
/// </summary>
sealed class Intent
{
    /// <summary>A slow frame is no pause: the player hasn't seen yet what it brings.</summary>
    const float LongestFrame = 0.1f;

    readonly Dictionary<Key, PressRun> _strikes = [];
    double _nobodyWaited;

    public Intent() => Clicks = new(this, isKey: false);

    /// <summary>In seconds.</summary>
    public double Now { get; private set; }

    public PressRun Clicks { get; }

    /// <summary>Each key has a run of its own, or walking keys would end that of another.</summary>
    public PressRun StrikesOf(Key key)
    {
        if (!_strikes.TryGetValue(key, out PressRun? run))
            _strikes.Add(key, run = new(this, isKey: true));
        return run;
    }

    /// <param name="isAwaited">Whether somebody waits for any press.</param>
    public void EndFrame(float seconds, bool isAwaited)
    {
        Now += MathF.Min(seconds, LongestFrame);
        if (!isAwaited)
            _nobodyWaited = Now;
        foreach (PressRun run in _strikes.Values)
            run.ForgetIfOver();
    }

    public double InViewSince(Aim aim) => aim switch
    {
        { IsWait: true } => _nobodyWaited,
        { Control: { Repeats: not Repeats.Anticipated } control } => control.InViewSince,
        _ => double.NegativeInfinity,
    };

    /// <summary>What a press comes to: a wait for any press, or else a control, or nothing.</summary>
    /// <param name="Behind">What the control stands for at that place, as <see cref="Element.FindBehind"/> says.</param>
    public readonly record struct Aim(bool IsWait, Element? Control, object? Behind)
    {
        public bool IsNothing => !IsWait && Control is not { CanInteract: true };

        /// <summary>Whether it is pressed again and again without looking.</summary>
        public bool IsBlind => IsWait || (Control is { Repeats: Repeats.Expected } && Behind is null);
    }
}
