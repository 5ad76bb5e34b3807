namespace Tessary.Platform.Metagame;

/// <summary>A game's own answer to a queued request that the server has refused.</summary>
public interface IMetagameConnectionQueueServerErrorHandler
{
    /// <summary>
    /// The queue stands still at that request until it is cancelled, with <see cref="MetagameConnectionOptions.RemoveCanceledQueuedRequests"/>,
    /// or until the next connection sends it again.
    /// </summary>
    void HandleQueuedRequestFailure(QueuedRequestMetadata requestMetadata, MetagameServerError error);
}
