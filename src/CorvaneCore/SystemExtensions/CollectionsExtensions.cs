using CorvaneCore.Random;

namespace CorvaneCore.SystemExtensions;

/// <summary>Picks by chance. Seeded levels and items depend on the number and order of the draws.</summary>
public static class CollectionsExtensions
{
    public static T RandomPick<T>(this IReadOnlyList<T> list, System.Random random) => list[random.Next(0, list.Count)];

    /// <summary>Up to <paramref name="needed"/> elements in the order of the list. Lazy: reading it twice draws twice.</summary>
    public static IEnumerable<T> RandomPick<T>(this IReadOnlyList<T> list, int needed, System.Random random)
    {
        for (int i = 0; i < list.Count && needed > 0; i++)
        {
            if (random.Next(0, list.Count - i) < needed)
            {
                needed--;
                yield return list[i];
            }
        }
    }

    /// <summary>The same from the shared generator.</summary>
    public static IEnumerable<T> RandomPick<T>(this IReadOnlyList<T> list, int needed) => list.RandomPick(needed, StaticRandom.Shared);

    public static void Shuffle<T>(this IList<T> list, System.Random random)
    {
        for (int i = 0; i < list.Count - 1; i++)
        {
            int other = random.Next(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>An index whose chance follows its weight. Reads the weights twice and draws once.</summary>
    public static int PickWeightedRandomIndex(this IEnumerable<float> weights, System.Random random)
    {
        (float sum, int count) = weights.Aggregate((Sum: 0f, Count: 0), (total, weight) => (total.Sum + weight, total.Count + 1));
        if (count == 0)
            throw new ArgumentException("Cannot pick randomly from empty list!");

        float rest = (float)(random.NextDouble() * sum);
        int? lastPossible = null;
        foreach ((int index, float weight) in weights.Index())
        {
            rest -= weight;
            if (rest < 0)
                return index;
            if (weight > 0)
                lastPossible = index;
        }

        // A draw just below 1 may be rounded up to the whole sum.
        return lastPossible ?? throw new InvalidOperationException("This should never happen!");
    }
}
