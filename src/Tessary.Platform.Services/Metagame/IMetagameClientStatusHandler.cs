using Karrow;

namespace Tessary.Platform.Metagame;

/// <summary>Hears what becomes of a client's connection.</summary>
public interface IMetagameClientStatusHandler
{
    void OnConnected(IMetagameClient client);

    /// <summary>All attempts are spent; the error is that of the last.</summary>
    void OnFailedToConnect(IMetagameClient client, NetworkError? error);

    void OnReconnected(IMetagameClient client);

    void OnDisconnected(IMetagameClient client, NetworkError? error);

    void OnKicked(IMetagameClient client);
}
