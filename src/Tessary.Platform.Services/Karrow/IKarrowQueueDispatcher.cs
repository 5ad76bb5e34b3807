namespace Karrow;

/// <summary>Decides when a client hears what the transport has reported.</summary>
public interface IKarrowQueueDispatcher
{
    void Dispatch(Action action);
}
