namespace Tessary.Platform.Metagame.Requests;

/// <summary>Decides what a failed request means for the queue, which stands still unless it acts.</summary>
interface IMetagameQueueServerErrorHandler
{
    void HandleQueuedRequestFailed(IMetagameQueueRequest request, IMetagameError error);
}
