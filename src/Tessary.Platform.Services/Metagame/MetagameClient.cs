using Karrow;
using Tessary.Platform.Account;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Metagame;

/// <summary>The real client: it writes the handshake, repeats failed attempts to connect, and tells one handler how they went.</summary>
public sealed class MetagameClient : IMetagameClient
{
    readonly string _host;
    readonly int _port;
    readonly IKarrowClient _client;
    readonly IPlatformLogger _logger;
    readonly int _connectionRetries;
    readonly Dictionary<string, string?> _handshakeOpts;
    long _remainingAttempts;
    bool _isReconnecting;
    bool _isDestroyed;

    /// <param name="handshakeOpts">Kept and written to, so that what its owner adds later is sent as well.</param>
    public MetagameClient(
        string host, int port, IKarrowClient client, IPlatformDeviceInfo deviceInfo, IPlatformIdentification identification,
        IPlatformLogger logger, int connectionRetries, Dictionary<string, string?>? handshakeOpts)
    {
        (_host, _port, _client, _logger, _connectionRetries) = (host, port, client, logger, connectionRetries);
        _handshakeOpts = handshakeOpts ?? [];
        _handshakeOpts["fiu"] = identification.DeviceId;
        _handshakeOpts["bundleId"] = identification.BundleId;
        _handshakeOpts["deviceType"] = deviceInfo.Model;
        _handshakeOpts["language"] = deviceInfo.Region.LanguageCode;
        _handshakeOpts["osVersion"] = deviceInfo.System.Version;
        _handshakeOpts["region"] = deviceInfo.Region.CountryCode;
    }

    public IMetagameClientStatusHandler StatusHandler { get; set; } = new NullMetagameClientStatusHandler();
    public IPlayerAccount? Account { get; set; }

    /// <summary>Without this, the end of an earlier connection would be taken for that of the present one.</summary>
    bool IsDown => _client.State is KarrowClientState.Inited or KarrowClientState.Disconnecting;

    public void Request<TResponse>(string route, object? parameters, Action<TResponse> success, Action<IMetagameError> failure) =>
        _client.Request(route, parameters, success, error => failure(new MetagameError(error)), KarrowConstants.KcWithoutTimeout);

    public Task<(TResponse? Response, IMetagameError? Error)> Request<TResponse>(string route, object? parameters) =>
        this.AwaitCallbacks<TResponse>(route, parameters);

    public void Subscribe<TResponse>(string route, Action<TResponse> callback) => _client.OnRoute(route, callback);

    public void Unsubscribe(string route) => _client.OffRoute(route);

    public bool IsConnected() => !_isDestroyed && _client.State == KarrowClientState.Connected;

    public bool IsDisconnected() => !IsConnected();

    public void Connect()
    {
        RehydrateHandshakeParameters();
        Begin(isReconnecting: false);
    }

    public void Reconnect() => Begin(isReconnecting: true);

    public void Disconnect()
    {
        _logger.LogDebug("MetagameClient will disconnect");
        StopObserving();
        HangUp();
    }

    public void ForceDisconnect()
    {
        _logger.LogDebug("MetagameClient will disconnect forcefully.");
        HangUp();
    }

    public void ClearCallbacks() => StatusHandler = new NullMetagameClientStatusHandler();

    /// <summary>From now on it isn't connected, its requests fail, and connecting throws.</summary>
    public void Destroy()
    {
        ClearCallbacks();
        StopObserving();
        _isDestroyed = true;
        _client.Dispose();
    }

    void RehydrateHandshakeParameters()
    {
        if (Account is null)
        {
            _logger.LogWarning("Account was not set on MetagameClient so authentication handshake parameters will not be sent.");
            return;
        }
        _handshakeOpts["tenantID"] = Account.TenantId;
        _handshakeOpts["accountID"] = Account.Id;
        _handshakeOpts["securityToken"] = Account.SecurityToken;
    }

    void Begin(bool isReconnecting)
    {
        ObjectDisposedException.ThrowIf(_isDestroyed, this);
        (_isReconnecting, _remainingAttempts) = (isReconnecting, _connectionRetries + 1L);
        Attempt();
    }

    void Attempt()
    {
        _remainingAttempts--;
        StopObserving();
        _client.NetWorkStateChangedEvent += Observe;
        if (!_isReconnecting)
            _logger.LogDebug($"MetagameClient will connect to host '{_host}' on port '{_port}'.");
        _client.Connect(_host, _port, _handshakeOpts);
    }

    void Observe(KarrowNetWorkState state, NetworkError? error)
    {
        _logger.LogDebug($"MetagameClient (on {(_isReconnecting ? "reconnect" : "connect")}) observed change to network state '{state}'.");
        switch (state)
        {
            case KarrowNetWorkState.FailToConnect when _remainingAttempts > 0:
                Attempt();
                break;
            case KarrowNetWorkState.FailToConnect:
                StopObserving();
                StatusHandler.OnFailedToConnect(this, error);
                break;
            case KarrowNetWorkState.Connected when _isReconnecting:
                StatusHandler.OnReconnected(this);
                break;
            case KarrowNetWorkState.Connected:
                StatusHandler.OnConnected(this);
                break;
            case KarrowNetWorkState.Disconnected when IsDown:
                StopObserving();
                StatusHandler.OnDisconnected(this, error);
                break;
            case KarrowNetWorkState.Kicked when IsDown:
                StopObserving();
                StatusHandler.OnKicked(this);
                break;
        }
    }

    void StopObserving() => _client.NetWorkStateChangedEvent -= Observe;

    void HangUp()
    {
        if (!_isDestroyed)
            _client.Disconnect();
    }
}
