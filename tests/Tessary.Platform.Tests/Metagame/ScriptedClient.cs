using Tessary.Platform.Account;
using Tessary.Platform.Metagame;

namespace Tessary.Platform.Tests.Metagame;

/// <summary>A client that notes what it is to send, and leaves the answers to the test. Without a connection it refuses at once.</summary>
sealed class ScriptedClient : IMetagameClient
{
    readonly List<(string Route, Action<IMetagameError?> End)> _sent = [];

    public IMetagameClientStatusHandler StatusHandler { get; set; } = new NullMetagameClientStatusHandler();
    public IPlayerAccount? Account { get; set; }
    public bool IsOnline { get; set; } = true;

    /// <summary>The routes so far, with blanks between them.</summary>
    public string Sent => string.Join(' ', _sent.Select(request => request.Route));

    /// <summary>Ends the latest request on a route: with that error, or else with the route as its answer.</summary>
    public void End(string route, IMetagameError? error = null) => _sent.FindLast(request => request.Route == route).End(error);

    public void Request<TResponse>(string route, object? parameters, Action<TResponse> success, Action<IMetagameError> failure)
    {
        if (!IsOnline)
        {
            failure(new MetagameError("offline", null, null));
            return;
        }
        _sent.Add((route, Finish));

        void Finish(IMetagameError? error)
        {
            if (error is null)
                success((TResponse)(object)route);
            else
                failure(error);
        }
    }

    public Task<(TResponse? Response, IMetagameError? Error)> Request<TResponse>(string route, object? parameters) =>
        this.AwaitCallbacks<TResponse>(route, parameters);

    public bool IsConnected() => IsOnline;

    public void ForceDisconnect() => IsOnline = false;

    bool IMetagameClient.IsDisconnected() => throw new NotSupportedException();
    void IMetagameClient.Subscribe<TResponse>(string route, Action<TResponse> callback) => throw new NotSupportedException();
    void IMetagameClient.Unsubscribe(string route) => throw new NotSupportedException();
    void IMetagameClient.Connect() => throw new NotSupportedException();
    void IMetagameClient.Reconnect() => throw new NotSupportedException();
    void IMetagameClient.Disconnect() => throw new NotSupportedException();
    void IMetagameClient.ClearCallbacks() => throw new NotSupportedException();
    void IMetagameClient.Destroy() => throw new NotSupportedException();
}
