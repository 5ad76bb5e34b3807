namespace Vantor.Interface.Widgets;

/// <summary>
/// The hero's health or mana. It flashes at every change, and after a loss a shadow lingers before it follows.
/// More than the full amount makes it longer, ever less so, and never longer than its room.
/// </summary>
public sealed partial class ProgressBarWithShadow : Component
{
    /// <summary>The share of the room that the full amount takes, and the share up to which more grows evenly.</summary>
    const float ShareWhenFull = 0.7f, EvenShare = ShareWhenFull + ((1 - ShareWhenFull) / 2);

    const float TailSteepness = 10, HighlightFadePerSecond = 0.5f, ShadowDelaySeconds = 0.5f;

    /// <summary>In canvas units. Whatever is left can be seen.</summary>
    const float ShortestFill = 8;

    readonly Queue<(double Due, float Length)> _shadowMoves = [];
    readonly Slide _bar = new(speed: 300, smoothing: 0.8f), _shadow = new(speed: 100, smoothing: 0.6f);
    int _currentAmount, _amountWhenFull;

    /// <summary>The share of the room that an amount takes.</summary>
    public static float GetBarFillPct(int currentValue, int fullValue)
    {
        float fullness = currentValue / (float)fullValue, beyondEven = fullness - (EvenShare / ShareWhenFull);
        return beyondEven <= 0 ? fullness * ShareWhenFull : EvenShare + (2 * float.AtanPi(beyondEven * TailSteepness) * (1 - EvenShare));
    }

    /// <summary>Starts at the full length.</summary>
    public void Init(int currentAmount, int amountWhenFull)
    {
        (_currentAmount, _amountWhenFull, _highlight.Opacity) = (currentAmount, amountWhenFull, 0);
        _shadowMoves.Clear();
        _bar.JumpTo(_maxLength * ShareWhenFull);
        _shadow.JumpTo(_maxLength * ShareWhenFull);
        ShowLengths();
    }

    public void Change(int newAmount)
    {
        _bar.Target = GetBarFillPct(newAmount, _amountWhenFull) * _maxLength;
        if (newAmount > _currentAmount)
        {
            _shadowMoves.Clear();   // a loss that is still to come would pull it back behind the bar
            _shadow.Target = _bar.Target;
        }
        else
            _shadowMoves.Enqueue((Time.Elapsed + ShadowDelaySeconds, _bar.Target));
        (_currentAmount, _highlight.Opacity) = (newAmount, 1);
    }

    protected override void OnUpdate()
    {
        while (_shadowMoves.TryPeek(out (double Due, float Length) move) && move.Due <= Time.Elapsed)
            _shadow.Target = _shadowMoves.Dequeue().Length;
        _highlight.Opacity = MathF.Max(0, _highlight.Opacity - (HighlightFadePerSecond * Time.Delta));
        _bar.Step();
        _shadow.Step();
        ShowLengths();
    }

    void ShowLengths()
    {
        _highlight.Value = Foreground.Value = MathF.Max(_bar.Shown, _currentAmount > 0 ? ShortestFill : 0) / _maxLength;
        Shadow.Value = _shadow.Shown / _maxLength;
        _track.Width = MathF.Max(_maxLength * ShareWhenFull, MathF.Max(_bar.Shown, _shadow.Shown)) + (2 * Rim);
    }

    /// <summary>A length that goes towards its target at a steady speed, and is shown a little behind that.</summary>
    sealed class Slide(float speed, float smoothing)
    {
        float _length;

        public float Target { get; set; }
        public float Shown { get; private set; }

        public void JumpTo(float length) => Target = Shown = _length = length;

        public void Step()
        {
            float reach = speed * Time.Delta;
            _length = MathF.Abs(Target - _length) < 1 ? Target : Math.Clamp(Target, _length - reach, _length + reach);
            Shown = MathF.Abs(_length - Shown) < 1 ? _length : float.Lerp(Shown, _length, smoothing);
        }
    }
}
