/*
 * Accepts the events of a connection and drops them: the methods are empty, and so are the
 * accessors of the event, so a subscriber is not even stored and removing one is harmless.
 */
using Karrow;

namespace Tessary.Platform.Metagame;

/// <summary>The status handler of a client that nobody listens to.</summary>
public sealed class NullMetagameClientStatusHandler : IMetagameClientStatusHandler
{
    /// <summary>Never raised.</summary>
    public event Action<IMetagameClient, NetworkError?>? Disconnected { add { } remove { } }

    public void OnConnected(IMetagameClient client) { }

    public void OnFailedToConnect(IMetagameClient client, NetworkError? error) { }

    public void OnReconnected(IMetagameClient client) { }

    public void OnDisconnected(IMetagameClient client, NetworkError? error) { }

    public void OnKicked(IMetagameClient client) { }
}
