namespace Engine;

/// <summary>What can be destroyed: objects and components. Once it is, every reference to it equals null.</summary>
public abstract class Living
{
    CancellationTokenSource? _tasks;

    public bool IsDestroyed { get; private protected set; }

    /// <summary>For whatever runs on behalf of this: it is cancelled on destruction.</summary>
    public CancellationToken Token => IsDestroyed ? new CancellationToken(canceled: true) : (_tasks ??= new()).Token;

    public static bool operator ==(Living? left, Living? right) => ReferenceEquals(left.OrNull, right.OrNull);

    public static bool operator !=(Living? left, Living? right) => !ReferenceEquals(left.OrNull, right.OrNull);

    // Collections go by identity, so that the destroyed can still be found and removed.
    public sealed override bool Equals(object? obj) => ReferenceEquals(this, obj);

    public sealed override int GetHashCode() => base.GetHashCode();

    private protected void CancelTasks()
    {
        try
        {
            _tasks?.Cancel();
        }
        catch (AggregateException error)
        {
            Log.Error(error, this);
        }
    }
}
