namespace Tessary.Platform.Metagame;

/// <summary>
/// The connection to the game's server. Failures are handed back in results, never thrown.
/// Results arrive on the game's thread; the events may be raised on any.
/// </summary>
public interface IMetagameConnection : IDisposable
{
    event Action? OnConnected;
    event Action? OnReconnected;
    event Action? OnKicked;

    /// <summary>Without an error when the connection was closed in order.</summary>
    event Action<MetagameConnectionError?>? OnDisconnected;

    event Action<MetagameConnectionError>? OnFailedToConnect;

    bool IsConnected { get; }

    /// <summary>Once set, it replaces the queue's own way with failed requests for good.</summary>
    IMetagameConnectionQueueServerErrorHandler? QueueServerErrorHandler { get; set; }

    /// <summary>Sends a request at once, past the queue.</summary>
    Task<Result<T>> Request<T>(string route, object parameters);

    /// <summary>Sends a request after all that were queued before it. Its parameters are asked for when its turn has come.</summary>
    (QueuedRequestMetadata Metadata, Task<Result<T>> Response) QueueRequest<T>(string route, Func<object> parameters, QueuedRequestOptions options);

    /// <summary>The request's result is never delivered.</summary>
    void CancelQueuedRequest(int identifier);

    /// <summary>Listens to what the server sends on a route unasked.</summary>
    void Subscribe<T>(string route, Action<T> callback);

    void ClearRouteSubscriptions(string route);

    /// <summary>Silences the five events. Despite its name, it leaves the subscriptions of routes alone.</summary>
    void ClearAllSubscriptions();

    /// <summary>Waits for a login that is under way, and fails without one.</summary>
    Task<Result> Connect();

    void Disconnect(bool isForceful);
}
