/*
 * Looks a request's route up in a map: a hit is answered by the mapped function before the call
 * returns, a miss goes to the fallback client with the same callbacks. Subscriptions are recorded
 * in a second map and also passed on, so a message can be pushed through either. The state of the
 * connection and the control over it are the fallback's.
 */
using Google.Protobuf;
using Tessary.Platform.Account;

namespace Tessary.Platform.Metagame;

/// <summary>Answers the mocked routes inside the call, and leaves all else to another client.</summary>
public sealed class MockMetagameClient(
    IMetagameClient fallbackClient, IReadOnlyDictionary<string, Func<object?, IMessage?>> mockRoutes,
    IDictionary<string, Action<IMessage?>> subscriptions) : IMetagameClient
{
    public IMetagameClientStatusHandler StatusHandler
    {
        get => fallbackClient.StatusHandler;
        set => fallbackClient.StatusHandler = value;
    }

    /// <summary>Its own: the fallback doesn't get it.</summary>
    public IPlayerAccount? Account { get; set; }

    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => true;

    public void Request<TResponse>(string route, object? parameters, Action<TResponse> success, Action<IMetagameError> failure)
    {
        // The map is read at the time of the request, so a route added later counts. A mocked
        // route doesn't call the failure callback: an exception in its function, or an answer of
        // another type than TResponse, reaches the caller directly.
        if (mockRoutes.TryGetValue(route, out Func<object?, IMessage?>? answer))
            success((TResponse)answer(parameters)!);
        else
            fallbackClient.Request(route, parameters, success, failure);
    }

    public Task<(TResponse? Response, IMetagameError? Error)> Request<TResponse>(string route, object? parameters) =>
        this.AwaitCallbacks<TResponse>(route, parameters);

    public void Subscribe<TResponse>(string route, Action<TResponse> callback)
    {
        // One callback is kept for a route, so a second subscription replaces the first in this
        // map. The wrapper casts because the map holds callbacks of different message types.
        subscriptions[route] = message => callback((TResponse)message!);
        fallbackClient.Subscribe(route, callback);
    }

    public void Unsubscribe(string route)
    {
        subscriptions.Remove(route);
        fallbackClient.Unsubscribe(route);
    }

    public bool IsConnected() => fallbackClient.IsConnected();

    public bool IsDisconnected() => fallbackClient.IsDisconnected();

    public void Connect() => fallbackClient.Connect();

    public void Reconnect() => fallbackClient.Reconnect();

    public void Disconnect() => fallbackClient.Disconnect();

    public void ForceDisconnect() => fallbackClient.ForceDisconnect();

    public void ClearCallbacks() => fallbackClient.ClearCallbacks();

    public void Destroy()
    {
        fallbackClient.ClearCallbacks();
        fallbackClient.Destroy();
    }
}
