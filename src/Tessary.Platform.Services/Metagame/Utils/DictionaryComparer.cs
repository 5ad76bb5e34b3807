namespace Tessary.Platform.Metagame.Utils;

/// <summary>Compares maps by their entries, in whatever order.</summary>
public sealed class DictionaryComparer<TKey, TValue> : IEqualityComparer<IDictionary<TKey, TValue>>
{
    public bool Equals(IDictionary<TKey, TValue>? dict1, IDictionary<TKey, TValue>? dict2) =>
        dict1 == dict2
        || (dict1 != null && dict2 != null && dict1.Count == dict2.Count
            && dict1.All(entry => dict2.TryGetValue(entry.Key, out TValue? other) && EqualityComparer<TValue>.Default.Equals(entry.Value, other)));

    /// <summary>That of the map itself, not of its entries: this comparer is of no use to a set.</summary>
    public int GetHashCode(IDictionary<TKey, TValue> obj) => obj.GetHashCode();
}
