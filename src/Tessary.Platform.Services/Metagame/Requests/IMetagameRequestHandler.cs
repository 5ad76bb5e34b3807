namespace Tessary.Platform.Metagame.Requests;

/// <summary>
/// Sends requests one after the other through a queue, or side by side off it. Without options, a queued one has its errors handled.
/// The forms with callbacks return the request's identifier.
/// </summary>
interface IMetagameRequestHandler
{
    IMetagameQueueServerErrorHandler QueueServerErrorHandler { get; set; }

    int Request<TResponse>(string route, Func<object?> parameters, Action<TResponse> success, Action<IMetagameError> failure);

    int Request<TResponse>(
        string route, QueuedRequestOptions options, Func<object?> parameters, Action<TResponse> success, Action<IMetagameError> failure);

    IMetagameTaskRequestReadOnly<TResponse> Request<TResponse>(string route, Func<object?> parameters);

    IMetagameTaskRequestReadOnly<TResponse> Request<TResponse>(string route, QueuedRequestOptions options, Func<object?> parameters);

    IMetagameTaskRequestReadOnly<TResponse> RequestOffQueue<TResponse>(string route, Func<object?> parameters);

    int RequestOffQueue<TResponse>(string route, Func<object?> parameters, Action<TResponse> success, Action<IMetagameError> failure);

    /// <param name="index">The identifier of a request of either kind.</param>
    void CancelRequest(int index);

    /// <summary>Drops and cancels them.</summary>
    void ClearAllRequests();

    /// <summary>Sends the head of the queue and all independent requests, also those that are under way already.</summary>
    void ResumeRequests();

    /// <summary>The same without those that are under way.</summary>
    void SendWaitingRequests();
}
