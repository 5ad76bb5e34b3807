/*
 * Holds the queued requests and sends them one at a time. Enqueue starts the head if there is a
 * connection; its end comes back through FinishQueuedRequest, which removes it and triggers the
 * next. A failure goes to the error policy instead, and the queue stands until that finishes the
 * request or resets the queue.
 */
namespace Tessary.Platform.Metagame.Requests;

// The queue. Its head is the request that is under way, or the next to be sent, or one whose failure holds up the rest.
partial class MetagameRequestHandler : IMetagameClientQueueWriteAccess
{
    readonly Queue<IMetagameQueueRequest> _requestQueue = [];
    bool _isTriggering;
    bool _isNextDue;

    IMetagameQueueRequest? Head => _requestQueue.TryPeek(out IMetagameQueueRequest? head) ? head : null;

    public void FinishQueuedRequest(IMetagameQueueRequest request)
    {
        // An answer may come for a request that was cancelled and removed, or dropped by a reset.
        // Only the head may move the queue on, or a late answer would remove a request that is
        // still waiting.
        if (Head?.Identifier == request.Identifier)
        {
            _requestQueue.Dequeue();
            _logger.LogDebug($"{Tag} Finished queued request response {request}. Clean corresponding request. Queue size: {_requestQueue.Count}.");
            TriggerNextQueuedRequest();
        }
        else if (FindQueued(request.Identifier) != null)
        {
            _logger.LogWarning($"{Tag} {request} is not in the head of the queue and cannot be finished.");
        }
        else
        {
            _logger.LogDebug($"{Tag} FinishQueuedRequest called for a non-existent request {request}.");
        }
    }

    public void ResetQueue() => _deliveries.Hold(() =>
    {
        // The cancellations are put off until the queue is empty. Cancelling a task can run its
        // awaiter's code on the spot, and that may enqueue new requests, which this loop would
        // then drop.
        while (_requestQueue.TryDequeue(out IMetagameQueueRequest? request))
            _deliveries.Add(request.Cancel);
    });

    IMetagameQueueRequest? FindQueued(int identifier) => _requestQueue.FirstOrDefault(request => request.Identifier == identifier);

    T Enqueue<T>(T request) where T : IMetagameQueueRequest
    {
        _requestQueue.Enqueue(request);
        _logger.LogDebug($"{Tag} Add new request on route {request.Route}. Queue size: {_requestQueue.Count}.");
        // A count of 1 means that nothing is ahead. With more, the end of the head sends the next;
        // without a connection, the request waits for a resume.
        if (_requestQueue.Count == 1 && _client.IsConnected())
            TriggerNextQueuedRequest();
        return request;
    }

    void CancelQueued(IMetagameQueueRequest request)
    {
        request.Cancel();
        _logger.LogDebug($"{Tag} Canceled queued request: {request}.");
        // A cancelled request behind the head keeps its place until SendHead skips it. If removal
        // is switched off, it is sent in its turn like the others.
        if (!_removeCanceledQueuedRequests || request != Head)
            return;
        _requestQueue.Dequeue();
        _logger.LogDebug($"{Tag} Removed canceled request from the queue: {request}. Queue size: {_requestQueue.Count}.");
        if (_client.IsConnected())   // without a line it would be refused, and so would all behind it
            TriggerNextQueuedRequest();
    }

    /// <summary>A request that ends inside its own sending comes back here. A loop takes that up, as a long queue would overflow the stack.</summary>
    void TriggerNextQueuedRequest()
    {
        _isNextDue = true;
        // The loop below is already running further up the stack and will see the flag. With three
        // requests that are answered at once, the loop runs three times at the same depth instead
        // of nesting three sends.
        if (_isTriggering)
            return;
        _deliveries.Hold(() =>
        {
            _isTriggering = true;
            try
            {
                while (_isNextDue)
                {
                    // Cleared before the sending, as a request that ends inside SendHead sets it
                    // again.
                    _isNextDue = false;
                    SendHead();
                }
            }
            finally
            {
                _isTriggering = false;
            }
        });
    }

    void SendHead()
    {
        // If 4 and 5 are cancelled and 6 is not, both are dropped here and 6 is sent.
        while (_removeCanceledQueuedRequests && Head is { IsCancelled: true })
            _logger.WithField("requestId", _requestQueue.Dequeue().Identifier).LogDebug($"{Tag} Removing cancelled request.");
        if (Head is not { } request)
            return;
        _logger.LogDebug($"{Tag} Triggered new request.");
        Execute(request, error =>
        {
            if (error is null)
                FinishQueuedRequest(request);
            else
                QueueServerErrorHandler.HandleQueuedRequestFailed(request, error);
        });
    }
}
