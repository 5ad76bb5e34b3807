using System.Collections;

namespace CorvaneCore.Collections;

/// <summary>Keeps the newest few of all that was added, and lists them from old to new.</summary>
public sealed class RingBuffer<T>(int size) : IEnumerable<T>
{
    readonly T[] _buffer = new T[size];
    int _head;
    int _count;

    public void Add(T item)
    {
        _buffer[_head] = item;
        _head = (_head + 1) % _buffer.Length;
        _count = int.Min(_count + 1, _buffer.Length);
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (int i = _head; i < _count; i++)
            yield return _buffer[i];
        for (int i = 0; i < _head; i++)
            yield return _buffer[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
