/*
 * Adds to the request with callbacks what the queue needs: the options that say whether a failure
 * goes to the error policy.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Metagame.Requests;

/// <summary>A request with callbacks that waits for its turn.</summary>
sealed class MetagameQueueRequest<TResponse>(
    IPlatformThreading threading, IPlatformLogger logger, int identifier, string route, Func<object?> parameters, QueuedRequestOptions options,
    Action<TResponse> successCallback, Action<IMetagameError> failureCallback)
    : MetagameRequest<TResponse>(threading, logger, identifier, route, parameters, successCallback, failureCallback), IMetagameQueueRequest
{
    public QueuedRequestOptions Options { get; private set; } = options;
    public bool ShouldHandleError => Options.ShouldHandleError;

    public override void Cancel()
    {
        base.Cancel();
        // A request may be cancelled while it is under way. If it then fails, the cleared flag
        // makes the usual policy finish it and go on, instead of aborting for a caller who has
        // given up.
        Options = Options with { ShouldHandleError = false };
    }
}
