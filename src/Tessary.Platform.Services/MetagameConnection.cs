/*
 * Sends requests through one handler, at once or by its queue, and turns the response or error
 * that each ends with into a Result. The handler and this class share one client, whose status
 * events the other half of the class uses to end the calls of Connect. Once disposed, new requests
 * are answered immediately with an exited error and never reach the handler.
 */
using Karrow;
using Tessary.Platform.Account;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;
using Tessary.Platform.Metagame;
using Tessary.Platform.Metagame.Requests;
using Tessary.Platform.Threading;

namespace Tessary.Platform;

/// <summary>The game's one way to its server: it connects once the player is logged in, and turns the end of each request into a result.</summary>
public sealed partial class MetagameConnection : IMetagameConnection
{
    readonly IMetagameClient _metagameClient;
    readonly IMetagameRequestHandler _requestHandler;
    readonly IPlatformAccountManagerInternal _accountManager;
    bool _isDisposed;

    public MetagameConnection(
        IPlatformAccountManagerInternal accountManager, IPlatformDeviceInfo deviceInfo, IPlatformIdentification identification,
        IPlatformLogger logger, IPlatformThreading threading, MetagameConnectionOptions options)
        : this(
            accountManager, logger, threading,
            new MetagameClientBuilder(options.ToMetagameClientOptions(), deviceInfo, identification, logger).Build(), options)
    {
    }

    /// <summary>Over another client than the real one, such as a mock or a throttle.</summary>
    public MetagameConnection(
        IPlatformAccountManagerInternal accountManager, IPlatformLogger logger, IPlatformThreading threading,
        IMetagameClient metagameClient, MetagameConnectionOptions options)
    {
        (_accountManager, _metagameClient) = (accountManager, metagameClient);
        // Has to exist before the next step, because the setter of QueueServerErrorHandler writes
        // into it.
        _requestHandler = new MetagameRequestHandler(
            metagameClient, new MetagameRequestFactory(threading, logger), threading, logger, options.RemoveCanceledQueuedRequests);
        // Without a handler from the game the property isn't touched, as setting it to null would
        // still put a wrapper in place, one that does nothing when a queued request fails.
        if (options.CustomQueueServerErrorHandler is { } handler)
            QueueServerErrorHandler = handler;
        // Adds the log's listeners while nobody else can have subscribed, so each event is logged
        // before the game hears it.
        SetupStatusHandler(logger, options);
    }

    public bool IsConnected => _metagameClient.IsConnected();

    public IMetagameConnectionQueueServerErrorHandler? QueueServerErrorHandler
    {
        get;
        // The game's own handler is stored and wrapped in one go: the getter returns what was set,
        // while the request handler only sees the wrapper.
        set => _requestHandler.QueueServerErrorHandler = new MetagameConnectionQueueServerErrorHandlerWrapper(field = value);
    }

    /// <summary>
    /// The parameters are a finished object here, wrapped only because the handler takes a
    /// function. QueueRequest passes on the caller's function instead.
    /// </summary>
    public Task<Result<T>> Request<T>(string route, object? parameters) =>
        _isDisposed ? Exited<T>() : GetResultFromRequestTaskResult(_requestHandler.RequestOffQueue<T>(route, () => parameters));

    public (QueuedRequestMetadata Metadata, Task<Result<T>> Response) QueueRequest<T>(
        string route, Func<object?> parameters, QueuedRequestOptions options)
    {
        // Nothing was queued, so the identifier 0 belongs to no request that was made here. The
        // caller still gets its route and options back.
        if (_isDisposed)
            return (new(0, route, options), Exited<T>());
        IMetagameTaskRequestReadOnly<T> request = _requestHandler.Request<T>(route, options, parameters);
        return (new(request.Identifier, route, options), GetResultFromRequestTaskResult(request));
    }

    public void CancelQueuedRequest(int identifier) => _requestHandler.CancelRequest(identifier);

    public void Subscribe<T>(string route, Action<T> callback) => _metagameClient.Subscribe(route, callback);

    public void ClearRouteSubscriptions(string route) => _metagameClient.Unsubscribe(route);

    /// <summary>Requests that were under way fail, with the queue behind them; those that waited for a connection are cancelled.</summary>
    public void Dispose()
    {
        // Set first, so that a callback which runs during the next steps can't start a request or
        // connect again.
        _isDisposed = true;
        _metagameClient.Destroy();
        _requestHandler.ClearAllRequests();
        // Calls of Connect that still wait for the login or for the client would otherwise stay
        // pending. If the client has already reported a disconnection, they have ended and this
        // finds none.
        Interrupt("the connection was disposed");
    }

    static async Task<Result<T>> GetResultFromRequestTaskResult<T>(ITaskRequest<T> request)
    {
        (T? response, IMetagameError? error) = await request.GetAwaitable();
        // The error alone decides. A null response without an error is a success, and the value is
        // then null in spite of its type.
        return error is null ? Result<T>.Success(response!) : Failure<T>(error);
    }

    static Task<Result<T>> Exited<T>() => Task.FromResult(Failure<T>(new MetagameError(KarrowError.Exited())));

    static Result<T> Failure<T>(IMetagameError error) => Result<T>.Error(new MetagameServerError(error));
}
