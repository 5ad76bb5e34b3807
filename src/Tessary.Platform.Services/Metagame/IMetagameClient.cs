using Tessary.Platform.Account;

namespace Tessary.Platform.Metagame;

/// <summary>Talks to the game server, without a queue: what can't be sent now fails now.</summary>
public interface IMetagameClient
{
    IMetagameClientStatusHandler StatusHandler { get; set; }

    /// <summary>Whose name and token the next <see cref="Connect"/> gives.</summary>
    IPlayerAccount? Account { get; set; }

    void Request<TResponse>(string route, object? parameters, Action<TResponse> success, Action<IMetagameError> failure);

    Task<(TResponse? Response, IMetagameError? Error)> Request<TResponse>(string route, object? parameters);

    void Subscribe<TResponse>(string route, Action<TResponse> callback);

    void Unsubscribe(string route);

    bool IsConnected();

    bool IsDisconnected();

    void Connect();

    /// <summary>Connects with the last handshake, and reports a success as a reconnection.</summary>
    void Reconnect();

    /// <summary>The status handler hears nothing of it.</summary>
    void Disconnect();

    /// <summary>The status handler hears of it.</summary>
    void ForceDisconnect();

    /// <summary>Drops the status handler. Requests and subscriptions go on.</summary>
    void ClearCallbacks();

    void Destroy();
}
