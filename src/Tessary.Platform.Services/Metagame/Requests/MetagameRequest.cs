/*
 * Sends a request through the client and brings its end to one of two callbacks on the main
 * thread. Both outcomes pass through End, which lines up the caller's callback and then informs
 * the handler. Deliveries releases the callback once the handler's work is done.
 */
using Karrow;
using Tessary.Platform.Logging;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Metagame.Requests;

/// <summary>A request that ends in one of two callbacks.</summary>
class MetagameRequest<TResponse>(
    IPlatformThreading threading, IPlatformLogger logger, int identifier, string route, Func<object?> parameters,
    Action<TResponse> successCallback, Action<IMetagameError> failureCallback) : IMetagameRequest
{
    readonly Deliveries _deliveries = Deliveries.Current;

    public int Identifier => identifier;
    public string Route => route;
    public bool IsCancelled { get; private set; }

    public virtual void Cancel()
    {
        IsCancelled = true;
        // The lambdas in Execute and Fail read these variables only when they run. So cancelling
        // also silences an answer that has arrived but whose callback is still waiting for the
        // main thread.
        successCallback = _ => logger.LogDebug("Ignored canceled response.");
        failureCallback = _ => logger.LogDebug("Ignored canceled error.");
    }

    public void Execute(IMetagameClient client, Action<IMetagameError?> completion)
    {
        client.Request<TResponse>(
            Route, parameters(), response => End(null, () => successCallback(response)), error => End(error, () => failureCallback(error)));

        void End(IMetagameError? error, Action callback) => _deliveries.Hold(() =>
        {
            // Added before the completion runs, because that may send the next request, which may
            // end at once. This caller then still comes first, and is told even if the completion
            // throws.
            Deliver(callback);
            completion(error);
        });
    }

    public void Fail(Exception error) => Deliver(() => failureCallback(new MetagameError(KarrowError.Internal(error.Message))));

    public override string ToString() => $"{Route} (#{Identifier})";

    void Deliver(Action callback) => _deliveries.Add(() => threading.Dispatch(callback, new(ThreadType.Main)).Drop());
}
