/*
 * Builds requests for the handler and gives them their identifiers. Those with callbacks also get
 * the threading and the logger, as their callbacks are dispatched to the main thread; those with
 * tasks need neither.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Metagame.Requests;

/// <inheritdoc/>
sealed class MetagameRequestFactory(IPlatformThreading threading, IPlatformLogger logger) : IMetagameRequestFactory
{
    /// <summary>
    /// Raised before use, so the first identifier is 1. The kinds must share it, since the handler
    /// cancels by number alone: a queued request may be 1, an independent one 2 and the next queued
    /// one 3. A second factory would start again at 1, so a handler keeps to one.
    /// </summary>
    int _counter;

    public IMetagameQueueRequest BuildRequest<TResponse>(
        string route, Func<object?> parameters, Action<TResponse> success, Action<IMetagameError> failure, QueuedRequestOptions options) =>
        new MetagameQueueRequest<TResponse>(threading, logger, ++_counter, route, parameters, options, success, failure);

    public IMetagameRequest BuildRequest<TResponse>(
        string route, Func<object?> parameters, Action<TResponse> success, Action<IMetagameError> failure) =>
        new MetagameRequest<TResponse>(threading, logger, ++_counter, route, parameters, success, failure);

    public IMetagameQueueTaskRequest<TResponse> BuildTaskRequest<TResponse>(string route, Func<object?> parameters, QueuedRequestOptions options) =>
        new MetagameQueueTaskRequest<TResponse>(++_counter, route, parameters, options);

    public IMetagameTaskRequest<TResponse> BuildTaskRequest<TResponse>(string route, Func<object?> parameters) =>
        new MetagameTaskRequest<TResponse>(++_counter, route, parameters);
}
