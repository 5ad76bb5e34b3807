namespace Engine;

/// <summary>The timing of something that moves by itself. A plain number of seconds converts to one.</summary>
/// <param name="Seconds">With 0 it is over as soon as it begins.</param>
/// <param name="Curve">See <see cref="Ease"/>; null ends gently.</param>
/// <param name="Unscaled">It doesn't stop with the world.</param>
/// <param name="Delay">Seconds for which the first pose is held.</param>
public readonly record struct Motion(float Seconds, Func<float, float>? Curve = null, bool Unscaled = false, float Delay = 0)
{
    /// <summary>Seconds from the start of the delay to the last pose.</summary>
    public float End => Delay + Seconds;

    public static implicit operator Motion(float seconds) => new(Seconds: seconds);

    /// <summary>The curve's value after some seconds, the delay included; exactly 1 from the end on.</summary>
    public float At(float passed)
    {
        if (passed >= End)
            return 1;
        float share = passed > Delay ? (passed - Delay) / Seconds : 0;
        return Curve?.Invoke(share) ?? Ease.Out(share);
    }
}
