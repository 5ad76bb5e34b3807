/*
 * Takes requests in, either to the queue or to the independent ones, and keeps them until they
 * end. Enqueue and Start register a request and send it if the client is connected; otherwise it
 * waits for ResumeRequests or SendWaitingRequests. Both kinds go out through Execute, which marks
 * them as under way and passes their end to the completion of their kind. Calls to the callers are
 * held by Deliveries until the handler's own state is settled.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Metagame.Utils;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Metagame.Requests;

/// <summary>Keeps every request of a connection from its making to its end. It has no time-outs: whoever needs one cancels.</summary>
sealed partial class MetagameRequestHandler : IMetagameRequestHandler
{
    const string Tag = "<MetagameRequestHandler>";

    static readonly QueuedRequestOptions HandlingErrors = new(ShouldHandleError: true);

    readonly IMetagameClient _client;
    readonly IMetagameRequestFactory _factory;
    readonly IPlatformLogger _logger;
    /// <summary>
    /// Decides whether a cancelled request leaves the queue unsent, or keeps its place and is still
    /// sent.
    /// </summary>
    readonly bool _removeCanceledQueuedRequests;
    readonly Deliveries _deliveries = Deliveries.Current;
    /// <summary>
    /// Sorted by identifier, so a resume sends them in the order in which they were made.
    /// </summary>
    readonly SortedDictionary<int, IMetagameRequest> _independentRequests = [];
    /// <summary>
    /// Sent, but not ended yet. It tells SendWaitingRequests what to leave out, and Execute whether
    /// an exception came before or after the end.
    /// </summary>
    readonly HashSet<IMetagameRequest> _underWay = [];

    public MetagameRequestHandler(
        IMetagameClient client, IMetagameRequestFactory factory, IPlatformThreading threading, IPlatformLogger logger,
        bool removeCanceledQueuedRequests)
    {
        (_client, _factory, _logger, _removeCanceledQueuedRequests) = (client, factory, logger, removeCanceledQueuedRequests);
        // An abort closes the connection by force. This is the default policy, and the property
        // lets another take its place.
        QueueServerErrorHandler = new MetagameQueueServerErrorHandler(this, threading, logger, (_, _) => client.ForceDisconnect());
    }

    public IMetagameQueueServerErrorHandler QueueServerErrorHandler { get; set; }

    public int Request<TResponse>(string route, Func<object?> parameters, Action<TResponse> success, Action<IMetagameError> failure) =>
        Request(route, HandlingErrors, parameters, success, failure);

    public int Request<TResponse>(
        string route, QueuedRequestOptions options, Func<object?> parameters, Action<TResponse> success, Action<IMetagameError> failure) =>
        Enqueue(_factory.BuildRequest(route, parameters, success, failure, options)).Identifier;

    public IMetagameTaskRequestReadOnly<TResponse> Request<TResponse>(string route, Func<object?> parameters) =>
        Request<TResponse>(route, HandlingErrors, parameters);

    public IMetagameTaskRequestReadOnly<TResponse> Request<TResponse>(string route, QueuedRequestOptions options, Func<object?> parameters) =>
        Enqueue(_factory.BuildTaskRequest<TResponse>(route, parameters, options));

    public IMetagameTaskRequestReadOnly<TResponse> RequestOffQueue<TResponse>(string route, Func<object?> parameters) =>
        Start(_factory.BuildTaskRequest<TResponse>(route, parameters));

    public int RequestOffQueue<TResponse>(string route, Func<object?> parameters, Action<TResponse> success, Action<IMetagameError> failure) =>
        Start(_factory.BuildRequest(route, parameters, success, failure)).Identifier;

    public void CancelRequest(int index)
    {
        if (_independentRequests.TryGetValue(index, out IMetagameRequest? independent))
        {
            _logger.LogDebug($"{Tag} canceled independent request: {independent}.");
            // It stays in the list until its end removes it, so a resume may still send it. Only
            // the caller is cut off.
            independent.Cancel();
        }
        else if (FindQueued(index) is { } queued)
        {
            CancelQueued(queued);
        }
        else
        {
            _logger.LogWarning($"MetagameRequestHandler attempted to cancel request with identifier '{index}' but it wasn't found.");
        }
    }

    public void ClearAllRequests() => _deliveries.Hold(() =>
    {
        ResetQueue();
        // Cancelling here directly could run a caller's code that starts a request, and so changes
        // the dictionary during the loop. The held cancellations run after both collections are
        // empty.
        foreach (IMetagameRequest request in _independentRequests.Values)
            _deliveries.Add(request.Cancel);
        _independentRequests.Clear();
    });

    public void ResumeRequests() => Resume(_ => true);

    public void SendWaitingRequests() => Resume(request => !_underWay.Contains(request));

    void Resume(Func<IMetagameRequest, bool> isDue) => _deliveries.Hold(() =>
    {
        if (Head is { } head && isDue(head))
            TriggerNextQueuedRequest();
        // Copied first, because a request that ends inside its own sending is removed from the
        // dictionary, which would break the enumeration.
        foreach (IMetagameRequest request in _independentRequests.Values.Where(isDue).ToArray())
            ExecuteIndependent(request);
    });

    T Start<T>(T request) where T : IMetagameRequest
    {
        // Registered before it is sent: if it ends at once, its completion must find it here to
        // remove it. The other way round, it would stay in the list and be sent again by a resume.
        _independentRequests[request.Identifier] = request;
        _logger.LogDebug($"{Tag} Start new request {request}. List size: {_independentRequests.Count}.");
        if (_client.IsConnected())
            ExecuteIndependent(request);
        return request;
    }

    /// <summary>
    /// A failure is only logged here, and the caller hears of it through the request itself. The
    /// error policy is not asked, as no other request waits for this one.
    /// </summary>
    void ExecuteIndependent(IMetagameRequest request) => Execute(request, error =>
    {
        if (error != null)
        {
            string metadata = MetadataText.Of(error.Metadata);
            _logger.LogWarning($"{Tag} Request {request} failed. Error code: {error.Code}, message: {error.Message}. Response:\n{metadata}\n");
        }
        _independentRequests.Remove(request.Identifier);
        _logger.LogDebug(
            $"{Tag} Received independent request response {request}. Clean corresponding request. List size: {_independentRequests.Count}.");
    });

    /// <summary>Whatever the sending throws belongs to this request, not to the one whose end has set it off.</summary>
    void Execute(IMetagameRequest request, Action<IMetagameError?> completion)
    {
        _logger.LogDebug($"{Tag} Requesting {request}");
        // Marked before the sending, since the request may end inside it and Complete must then
        // find the mark to remove.
        _underWay.Add(request);
        try
        {
            request.Execute(_client, Complete);
        }
        catch (Exception error)
        {
            Log.Error(error);
            // The mark is gone if the request has ended already, and the exception then came from
            // its completion. The caller's outcome is already lined up, so failing it too would
            // tell the caller twice.
            if (!_underWay.Contains(request))
                return;
            request.Fail(error);
            // Null, because the server has refused nothing: a queued request is finished and the
            // next one sent, without the error policy. If the parameters' function of a request
            // with callbacks throws, its caller gets the failure and the queue goes on.
            Complete(null);
        }

        void Complete(IMetagameError? error)
        {
            // Taken off before the completion runs, so that the catch above can tell an exception
            // of the completion from one of the sending.
            _underWay.Remove(request);
            completion(error);
        }
    }
}
