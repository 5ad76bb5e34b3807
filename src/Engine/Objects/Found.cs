using System.Collections;

namespace Engine;

/// <summary>The result of a search of the world, oldest first. It is a live view, and a <c>foreach</c> over it makes no garbage.</summary>
public struct Found<T> : IEnumerable<T>, IEnumerator<T> where T : class
{
    readonly List<Component> _candidates;
    readonly Func<Component, bool> _counts;
    int _next;

    internal Found(List<Component> candidates, Func<Component, bool> counts)
    {
        _candidates = candidates;
        _counts = counts;
    }

    // The world files only components of the kind in the list.
    public readonly T Current => System.Runtime.CompilerServices.Unsafe.As<T>(_candidates[_next - 1]);

    readonly object IEnumerator.Current => Current;

    public readonly Found<T> GetEnumerator() => new(_candidates, _counts);

    public bool MoveNext()
    {
        while (_next < _candidates.Count)
        {
            Component candidate = _candidates[_next++];
            if (!candidate.IsDestroyed && _counts(candidate))
                return true;
        }
        return false;
    }

    readonly IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    readonly IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void IEnumerator.Reset() => _next = 0;

    readonly void IDisposable.Dispose() { }
}
