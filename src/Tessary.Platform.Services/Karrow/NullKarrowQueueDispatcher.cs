namespace Karrow;

/// <summary>Runs everything at once.</summary>
public sealed class NullKarrowQueueDispatcher : IKarrowQueueDispatcher
{
    public void Dispatch(Action action) => action();
}
