namespace Tessary.Platform.Metagame;

/// <summary>A game's own answer to a queued request that the server has refused.</summary>
public interface IMetagameConnectionQueueServerErrorHandler
{
    /// <summary>The queue stands still at that request until the handler acts, usually by cancelling it.</summary>
    void HandleQueuedRequestFailure(QueuedRequestMetadata requestMetadata, MetagameServerError error);
}
