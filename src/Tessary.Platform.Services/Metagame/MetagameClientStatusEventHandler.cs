using Karrow;

namespace Tessary.Platform.Metagame;

/// <summary>Passes a client's status on to any number of listeners.</summary>
public sealed class MetagameClientStatusEventHandler : IMetagameClientStatusHandler
{
    public event Action<IMetagameClient>? OnConnectedEvent;
    public event Action<IMetagameClient, NetworkError?>? OnFailedToConnectEvent;
    public event Action<IMetagameClient>? OnReconnectedEvent;
    public event Action<IMetagameClient, NetworkError?>? OnDisconnectedEvent;
    public event Action<IMetagameClient>? OnKickedEvent;

    public void OnConnected(IMetagameClient client) => OnConnectedEvent?.Invoke(client);

    public void OnFailedToConnect(IMetagameClient client, NetworkError? error) => OnFailedToConnectEvent?.Invoke(client, error);

    public void OnReconnected(IMetagameClient client) => OnReconnectedEvent?.Invoke(client);

    public void OnDisconnected(IMetagameClient client, NetworkError? error) => OnDisconnectedEvent?.Invoke(client, error);

    public void OnKicked(IMetagameClient client) => OnKickedEvent?.Invoke(client);
}
