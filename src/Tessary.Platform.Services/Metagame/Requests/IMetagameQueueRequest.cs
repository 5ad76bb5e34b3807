namespace Tessary.Platform.Metagame.Requests;

/// <summary>A request that waits for its turn.</summary>
interface IMetagameQueueRequest : IMetagameRequest
{
    QueuedRequestOptions Options { get; }

    /// <summary>Never, once it is cancelled.</summary>
    bool ShouldHandleError { get; }
}
