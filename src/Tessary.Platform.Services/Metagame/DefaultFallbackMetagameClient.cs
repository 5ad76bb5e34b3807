/*
 * Stands in for a server connection without any network. Connect, Reconnect and Disconnect flip
 * one flag and tell the StatusHandler before they return, and a request with callbacks fails at
 * once with a 404. Subscriptions are accepted and dropped, so their callbacks never run.
 */
using Tessary.Platform.Account;

namespace Tessary.Platform.Metagame;

/// <summary>Pretends to connect and to disconnect, inside the call, and knows no route.</summary>
public sealed class DefaultFallbackMetagameClient : IMetagameClient
{
    bool _isConnected;

    public IMetagameClientStatusHandler StatusHandler { get; set; } = new NullMetagameClientStatusHandler();
    public IPlayerAccount? Account { get; set; }
    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => true;

    /// <summary>
    /// The failure callback runs before this method returns, so a caller must have its own state
    /// ready before the call.
    /// </summary>
    public void Request<TResponse>(string route, object? parameters, Action<TResponse> success, Action<IMetagameError> failure) =>
        failure(new MetagameError("404", "Route mock not found", metadata: null));

    public Task<(TResponse? Response, IMetagameError? Error)> Request<TResponse>(string route, object? parameters) =>
        this.AwaitCallbacks<TResponse>(route, parameters);

    public void Subscribe<TResponse>(string route, Action<TResponse> callback) { }

    public void Unsubscribe(string route) { }

    public bool IsConnected() => _isConnected;

    public bool IsDisconnected() => !_isConnected;

    public void Connect()
    {
        // Set before the handler is told, so that a handler that asks IsConnected already gets
        // true. A second Connect reports again.
        _isConnected = true;
        StatusHandler.OnConnected(this);
    }

    public void Reconnect()
    {
        _isConnected = true;
        StatusHandler.OnReconnected(this);
    }

    public void Disconnect()
    {
        _isConnected = false;
        StatusHandler.OnDisconnected(this, error: null);
    }

    public void ForceDisconnect() => Disconnect();

    /// <summary>
    /// An empty handler rather than null, because the connection methods call StatusHandler without
    /// a check.
    /// </summary>
    public void ClearCallbacks() => StatusHandler = new NullMetagameClientStatusHandler();

    public void Destroy() => ClearCallbacks();
}
