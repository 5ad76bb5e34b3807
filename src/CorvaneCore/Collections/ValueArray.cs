namespace CorvaneCore.Collections;

/// <summary>An array that equals every other with the same elements. It isn't copied, so leave it unchanged.</summary>
public sealed record ValueArray<T> where T : notnull
{
    readonly T[] _array;

    public ValueArray(T[] array) => _array = array;

    public bool Contains(T value) => Array.IndexOf(_array, value) >= 0;

    public bool Equals(ValueArray<T>? other) => other is not null && _array.SequenceEqual(other._array);

    public override int GetHashCode() => _array?.Aggregate(0, HashCode.Combine) ?? 0;
}
