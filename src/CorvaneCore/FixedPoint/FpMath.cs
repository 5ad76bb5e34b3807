namespace CorvaneCore.FixedPoint;

/// <summary>What <see cref="Math"/> is for ordinary numbers.</summary>
public static class FpMath
{
    public static int Sign(Fp32 value) => value.Sign();

    public static Fp32 Sqrt(Fp32 value) => value.Sqrt();

    public static Fp32 Round(Fp32 value) => value.Round();

    /// <summary>Adds from first to last. The order matters once the total saturates.</summary>
    public static Fp32 Sum<T>(this IEnumerable<T> source, Func<T, Fp32> selector)
    {
        Fp32 total = Fp32.Zero;
        foreach (T element in source)
            total += selector(element);
        return total;
    }
}
