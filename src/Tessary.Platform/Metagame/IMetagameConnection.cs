namespace Tessary.Platform.Metagame;

/// <summary>The connection to the game's server. Failures are handed back in results, never thrown.</summary>
public interface IMetagameConnection : IDisposable
{
    bool IsConnected { get; }

    Task<Result> Connect();

    /// <summary>Sends a request after all that were queued before it. Its parameters are asked for when its turn has come.</summary>
    (QueuedRequestMetadata Metadata, Task<Result<T>> Response) QueueRequest<T>(string route, Func<object> parameters, QueuedRequestOptions options);

    /// <summary>The request's result is never delivered.</summary>
    void CancelQueuedRequest(int identifier);
}
