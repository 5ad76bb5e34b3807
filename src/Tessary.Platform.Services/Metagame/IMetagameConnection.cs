namespace Tessary.Platform.Metagame;

/// <summary>
/// The connection to the game's server. Failures are handed back in results, never thrown.
/// It is called on the game's thread, and all results and events arrive there.
/// </summary>
public interface IMetagameConnection : IDisposable
{
    /// <summary>Also when the transport has won a lost connection back.</summary>
    event Action? OnConnected;

    event Action? OnReconnected;
    event Action? OnKicked;

    /// <summary>Without an error when the connection was closed in order.</summary>
    event Action<MetagameConnectionError?>? OnDisconnected;

    event Action<MetagameConnectionError>? OnFailedToConnect;

    bool IsConnected { get; }

    /// <summary>Once set, it replaces the queue's own way with failed requests for good.</summary>
    IMetagameConnectionQueueServerErrorHandler? QueueServerErrorHandler { get; set; }

    /// <summary>Sends a request past the queue: at once, or as soon as there is a connection.</summary>
    Task<Result<T>> Request<T>(string route, object? parameters);

    /// <summary>Sends a request after all that were queued before it. Its parameters are asked for when its turn has come.</summary>
    (QueuedRequestMetadata Metadata, Task<Result<T>> Response) QueueRequest<T>(string route, Func<object?> parameters, QueuedRequestOptions options);

    /// <summary>The request's task ends cancelled.</summary>
    void CancelQueuedRequest(int identifier);

    /// <summary>Listens to what the server sends on a route unasked.</summary>
    void Subscribe<T>(string route, Action<T> callback);

    void ClearRouteSubscriptions(string route);

    /// <summary>Silences the five events. Despite its name, it leaves the subscriptions of routes alone.</summary>
    void ClearAllSubscriptions();

    /// <summary>Waits for a login that is under way, and fails without one.</summary>
    Task<Result> Connect();

    /// <summary>Only a forceful one raises <see cref="OnDisconnected"/>.</summary>
    void Disconnect(bool isForceful);
}
