using System.Text.RegularExpressions;
using Tessary.Platform.Logging;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Metagame.Requests;

/// <summary>The usual policy: a failure that is to be handled aborts, and a critical one first empties the queue.</summary>
sealed class MetagameQueueServerErrorHandler(
    IMetagameClientQueueWriteAccess queue, IPlatformThreading threading, IPlatformLogger logger,
    Action<IMetagameQueueRequest, IMetagameError> abortCallback) : IMetagameQueueServerErrorHandler
{
    public void HandleQueuedRequestFailed(IMetagameQueueRequest request, IMetagameError error)
    {
        if (!request.ShouldHandleError)
        {
            queue.FinishQueuedRequest(request);
            return;
        }
        if (IsCriticalError(error))
        {
            logger.LogWarning($"<MetagameRequestHandler> Invalid queued request {request} in context. Invoking abort callback.");
            queue.ResetQueue();
        }
        threading.Dispatch(() => abortCallback(request, error), new(ThreadType.Main)).Drop();
    }

    /// <summary>All are, except one without a message whose code ends in a status below 400.</summary>
    internal static bool IsCriticalError(IMetagameError error)
    {
        Match status = Regex.Match(error.Code ?? "", "[0-9]{3}$");
        return !status.Success || int.Parse(status.Value) >= 400 || !string.IsNullOrEmpty(error.Message);
    }
}
