/*
 * Sends requests over a shared connection and turns their failures into returned errors. A derived
 * service calls RequestAsync, or VoidRequestAsync if the answer carries nothing; both build the
 * route and leave the sending to Send. Send queues the request, waits frame by frame for the
 * answer, the deadline or a cancellation, and throws if no answer came. RequestAsync then sorts
 * failed results and thrown exceptions into a ServiceError, which LogAndReturn logs on its way to
 * the caller.
 */
using CorvaneCore.Logging;
using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;
using Tessary.Platform;
using Tessary.Platform.Metagame;

namespace CorvaneCore.Backend.Services;

/// <summary>The client of one service of the server. A call that fails gives a <see cref="ServiceError"/> and a warning; it doesn't throw.</summary>
public abstract class BaseService(
    string serverType, string serviceName, IMetagameConnection? connection, ILogger logger, TimeSpan? defaultTimeout = null)
{
    readonly TimeSpan _defaultTimeout = defaultTimeout ?? TimeSpan.FromSeconds(5);

    protected BaseService(string serviceName, IMetagameConnection? connection, ILogger logger, TimeSpan? defaultTimeout = null)
        : this("metagame", serviceName, connection, logger, defaultTimeout) { }

    public bool IsConnected => connection is { IsConnected: true };

    /// <summary>
    /// The ping method of the ping service on the default server type gives metagame.ping.ping.
    /// </summary>
    public string Route(string methodName) => $"{serverType}.{serviceName}.{methodName}";

    /// <summary>The time-out counts the world's time: it stands still while the game is paused.</summary>
    protected async Task<(TResponse? Response, ServiceError? Error)> RequestAsync<TResponse>(
        string methodName, IMessage parameters, CancellationToken ct, TimeSpan? timeout = null) where TResponse : IMessage
    {
        string route = Route(methodName);
        TimeSpan limit = timeout ?? _defaultTimeout;
        try
        {
            // Failure arrives in two ways: as an unsuccessful result, sorted by Classify, or as an
            // exception, sorted in the catch block.
            Result<TResponse> result = await Send<TResponse>(route, parameters, limit, ct);
            return result.IsSuccessful ? (result.Value, null) : LogAndReturn<TResponse>(Classify(route, result.Exception));
        }
        catch (Exception error)
        {
            // TaskCanceled means a cancellation that the caller didn't ask for. If the caller's
            // own token was cancelled, the guard fails and the error becomes Other.
            return LogAndReturn<TResponse>(error switch
            {
                TimeoutException => ServiceError.FromTimeout(route, limit),
                TaskCanceledException cancelled when !ct.IsCancellationRequested => ServiceError.FromTaskCanceledException(route, cancelled),
                _ => ServiceError.FromOtherError(route, error),
            });
        }
    }

    /// <summary>
    /// Null means success; the empty answer is dropped.
    /// </summary>
    protected async Task<ServiceError?> VoidRequestAsync(string methodName, IMessage parameters, CancellationToken ct, TimeSpan? timeout = null) =>
        (await RequestAsync<Empty>(methodName, parameters, ct, timeout)).Error;

    /// <summary>The connection asks for the message when it sends the request.</summary>
    protected static Func<IMessage> Parameters(IMessage parameter) => () => parameter;

    static ServiceError Classify(string route, Exception? failure) => failure switch
    {
        MetagameServerError error => ServiceError.FromServerError(route, error),
        MetagameConnectionError error => ServiceError.FromConnectionError(route, error),
        _ => ServiceError.FromOtherError(route, failure),
    };

    async Task<Result<TResponse>> Send<TResponse>(string route, IMessage parameters, TimeSpan limit, CancellationToken ct)
    {
        // Thrown before anything is queued, so there is nothing to take back; RequestAsync turns
        // it into an error.
        if (connection is null)
            throw new InvalidOperationException("There is no connection to the server.");
        (QueuedRequestMetadata request, Task<Result<TResponse>> response) = connection.QueueRequest<TResponse>(route, Parameters(parameters), default);
        // From here on the request is queued, so whatever fails inside must pass through the catch
        // block that withdraws it. That is why even a token cancelled beforehand is checked
        // inside.
        try
        {
            ct.ThrowIfCancellationRequested();
            // In seconds of game time: a limit of 5 set at 12.0 ends at 17.0.
            double deadline = Time.Elapsed + limit.TotalSeconds;
            await Frame.Until(() => response.IsCompleted || Time.Elapsed >= deadline, ct);
            // The answer is looked at first, so one that arrives in the very frame of the deadline
            // still counts.
            return response.IsCompleted ? await response : throw new TimeoutException();
        }
        catch
        {
            // The connection was not given the caller's token, so this call is how it learns that
            // nobody waits any more.
            connection.CancelQueuedRequest(request.Identifier);
            throw;
        }
    }

    (TResponse?, ServiceError?) LogAndReturn<TResponse>(ServiceError error)
    {
        logger.LogWarning(error);
        return (default, error);
    }
}
