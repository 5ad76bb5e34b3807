/*
 * Stands in where a client is required but nothing is to be sent. Its methods have empty bodies or
 * fixed results, and its properties only store what they are given.
 */
using Tessary.Platform.Account;

namespace Tessary.Platform.Metagame;

/// <summary>Does nothing. It is neither connected nor disconnected, and a request brings neither an answer nor an error.</summary>
public sealed class NullMetagameClient : IMetagameClient
{
    public IMetagameClientStatusHandler StatusHandler { get; set; } = new NullMetagameClientStatusHandler();
    public IPlayerAccount? Account { get; set; }
    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => true;

    public void Request<TResponse>(string route, object? parameters, Action<TResponse> success, Action<IMetagameError> failure) { }

    /// <summary>
    /// Unlike the form with callbacks, which stays silent, this one returns a finished task. Its
    /// error is null and its response is the type's default, so an awaiting caller goes on at once
    /// and can't take the missing error for an answer.
    /// </summary>
    public Task<(TResponse? Response, IMetagameError? Error)> Request<TResponse>(string route, object? parameters) =>
        Task.FromResult<(TResponse?, IMetagameError?)>(default);

    public void Subscribe<TResponse>(string route, Action<TResponse> callback) { }

    public void Unsubscribe(string route) { }

    public bool IsConnected() => false;

    public bool IsDisconnected() => false;

    public void Connect() { }

    public void Reconnect() { }

    public void Disconnect() { }

    public void ForceDisconnect() { }

    public void ClearCallbacks() { }

    public void Destroy() { }
}
