namespace Vantor.Desktop.Stages;

/// <summary>How far a model has faded because it stands before somebody who must be seen.</summary>
struct Veil
{
    const float LeastOpacity = 0.24f, FadeSeconds = 0.25f;

    /// <summary>It stays faint for this long after it has ceased to hide anybody, or it would flicker in a fight.</summary>
    const float LingerSeconds = 0.35f;

    float _fade, _secondsLeft;

    public readonly float Opacity => float.Lerp(1, LeastOpacity, Ease.InOut(_fade));

    public readonly bool IsOver => _fade == 0 && _secondsLeft <= 0;

    public void Advance(bool isInTheWay, float seconds)
    {
        _secondsLeft = isInTheWay ? LingerSeconds : _secondsLeft - seconds;
        _fade = Math.Clamp(_fade + ((_secondsLeft > 0 ? seconds : -seconds) / FadeSeconds), 0, 1);
    }
}
