namespace CorvaneCore.FixedPoint;

/// <summary>What the runtime's own sums can't do: they know no fixed-point numbers.</summary>
public static class CollectionsExtensions
{
    /// <summary>Adds from first to last. The order matters once the total saturates.</summary>
    public static Fp32 Sum<T>(this IEnumerable<T> source, Func<T, Fp32> selector)
    {
        Fp32 total = Fp32.Zero;
        foreach (T element in source)
            total += selector(element);
        return total;
    }
}
