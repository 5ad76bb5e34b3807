using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The part of a line that lies inside something, as distances along the line. Shapes are met by narrowing it down.</summary>
readonly record struct Stretch(float Enter, float Leave)
{
    public static readonly Stretch Ahead = new(0, float.PositiveInfinity), Nothing = new(0, 0);

    public bool IsEmpty => Enter >= Leave;

    /// <summary>What remains where a value that begins at <paramref name="start"/> and grows by <paramref name="rate"/> is below a limit.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Stretch Below(float limit, float start, float rate)
    {
        if (rate == 0)
            return start < limit ? this : Nothing;
        float crossing = (limit - start) / rate;
        return rate > 0 ? new(Enter, MathF.Min(Leave, crossing)) : new(MathF.Max(Enter, crossing), Leave);
    }

    public Stretch Between(float least, float most, float start, float rate) => Below(most, start, rate).Below(-least, -start, -rate);
}
