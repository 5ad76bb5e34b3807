/*
 * Walks the list by index and lazily yields n(n-1)/2 pairs: a, b, c gives (a,b), (a,c), (b,c).
 */
namespace Vantor.LevelGenerator.Layout;

static class PairExtensions
{
    /// <summary>Each element with every later one.</summary>
    public static IEnumerable<(T First, T Second)> Pairs<T>(this IReadOnlyList<T> list)
    {
        for (int i = 0; i < list.Count; i++)
        {
            for (int j = i + 1; j < list.Count; j++)
                yield return (list[i], list[j]);
        }
    }
}
