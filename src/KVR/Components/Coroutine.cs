using System.Collections;
using System.Runtime.ExceptionServices;

namespace KVR;

/// <summary>A <see cref="Routine"/> with an outcome: the first <typeparamref name="T"/> that it yields, or the error that ends it.</summary>
public sealed class Coroutine<T>
{
    readonly IEnumerator _wrapped;
    Component? _owner;
    Exception? _exception;
    T _value = default!;

    public Coroutine(Component owner, IEnumerator wrapped)
    {
        (_owner, _wrapped) = (owner, wrapped);
        InternalCoroutine = new(owner, Wrapper());
    }

    /// <summary>Raised once, however it ends; never if its component dies first.</summary>
    public event Action? Finished;

    public bool HasValue { get; private set; }
    public bool IsCancelled => _exception is OperationCanceledException;
    public Routine InternalCoroutine { get; }

    /// <summary>Throws what ended the routine, if anything did.</summary>
    public T Value
    {
        get
        {
            if (_exception != null)
                ExceptionDispatchInfo.Throw(_exception);
            return HasValue ? _value : throw new InvalidOperationException("The routine has yielded no value.");
        }
    }

    public static explicit operator Routine(Coroutine<T> coroutine) => coroutine.InternalCoroutine;

    public static explicit operator T(Coroutine<T> coroutine) => coroutine.Value;

    public void Cancel()
    {
        if (_owner is null)
            return;
        InternalCoroutine.Stop();
        _exception = new OperationCanceledException();
        Finish();
    }

    IEnumerator Wrapper()
    {
        while (Advance())
        {
            if (_wrapped.Current is T value)
            {
                (_value, HasValue) = (value, true);
                break;
            }
            yield return _wrapped.Current;
        }
        Finish();
    }

    /// <summary>A step may cancel its own routine. What it yields or throws after that doesn't count.</summary>
    bool Advance()
    {
        try
        {
            return _wrapped.MoveNext() && !IsCancelled;
        }
        catch (Exception error)
        {
            _exception ??= error;
            return false;
        }
    }

    void Finish()
    {
        Action? listeners = Finished;
        (_owner, Finished) = (null, null);
        (_wrapped as IDisposable)?.Dispose();
        listeners?.Invoke();
    }
}
