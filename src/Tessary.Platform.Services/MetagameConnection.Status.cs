using Karrow;
using Tessary.Platform.Account;
using Tessary.Platform.Logging;
using Tessary.Platform.Metagame;

namespace Tessary.Platform;

// Connecting and disconnecting, and the events that tell of both.
partial class MetagameConnection : IMetagameClientStatusHandler
{
    /// <summary>What all calls of <see cref="Connect"/> wait for that have dialled: no error, or the one that they end with.</summary>
    TaskCompletionSource<MetagameConnectionError?>? _attempt;

    /// <summary>Ends the calls that still wait for the login. An older connection that is won back meanwhile is none of theirs.</summary>
    TaskCompletionSource<MetagameConnectionError>? _interruption;

    bool _isSilenced;

    public event Action? OnConnected;
    public event Action? OnReconnected;
    public event Action? OnKicked;
    public event Action<MetagameConnectionError?>? OnDisconnected;
    public event Action<MetagameConnectionError>? OnFailedToConnect;

    public async Task<Result> Connect()
    {
        ObjectDisposedException.ThrowIf(_isDisposed, this);
        MetagameConnectionError? error = _accountManager.AuthenticationStatus switch
        {
            AuthenticationStatus.Unauthenticated => Refuse("client is not authenticated"),
            AuthenticationStatus.Authenticating => await ConnectAfterAuthentication(),
            AuthenticationStatus.Authenticated => await ConnectClient(),
            var status => throw new ArgumentOutOfRangeException(nameof(AuthenticationStatus), status, message: null),
        };
        return error is null ? Result.Success : Result.Error(error);
    }

    public void Disconnect(bool isForceful)
    {
        if (isForceful)
            _metagameClient.ForceDisconnect();
        else
            _metagameClient.Disconnect();
        Interrupt("client was disconnected");
    }

    public void ClearAllSubscriptions()
    {
        // The game hears nothing more, but the queue and a later Connect still have to know when the connection stands.
        _metagameClient.ClearCallbacks();
        (_metagameClient.StatusHandler, _isSilenced) = (this, true);
        Interrupt("its subscriptions were cleared");
    }

    void IMetagameClientStatusHandler.OnConnected(IMetagameClient client) => Arrive(OnConnected);

    void IMetagameClientStatusHandler.OnReconnected(IMetagameClient client) => Arrive(OnReconnected);

    void IMetagameClientStatusHandler.OnFailedToConnect(IMetagameClient client, NetworkError? error)
    {
        var failure = new MetagameConnectionError(error?.Error, error?.Description);
        EndAttempt(failure, () => OnFailedToConnect?.Invoke(failure));
    }

    void IMetagameClientStatusHandler.OnDisconnected(IMetagameClient client, NetworkError? error) =>
        Interrupt("client was disconnected", () => OnDisconnected?.Invoke(error is null ? null : new(error.Error, error.Description)));

    void IMetagameClientStatusHandler.OnKicked(IMetagameClient client) => Interrupt("client was kicked", OnKicked);

    static MetagameConnectionError Refusal(string reason) => new("TBD", $"Could not connect to Metagame server because {reason}.");

    void SetupStatusHandler(IPlatformLogger logger, MetagameConnectionOptions options)
    {
        _metagameClient.StatusHandler = this;
        OnConnected += () => logger.LogInfo($"MetagameConnection connected to host '{options.Host}' on port '{options.Port}'.");
        OnDisconnected += error => logger.LogInfo(
            error is null ? "MetagameConnection disconnected from server." : $"MetagameConnection disconnected from server due to error: {error}.");
        OnKicked += () => logger.LogInfo("MetagameConnection kicked from server.");
        OnReconnected += () => logger.LogInfo("MetagameConnection reconnected to server.");
        OnFailedToConnect += error => logger.LogInfo($"MetagameConnection failed to connected due to error: {error}.");
    }

    MetagameConnectionError Refuse(string reason)
    {
        MetagameConnectionError error = Refusal(reason);
        OnFailedToConnect?.Invoke(error);
        return error;
    }

    async Task<MetagameConnectionError?> ConnectAfterAuthentication()
    {
        Task<MetagameConnectionError> interruption = (_interruption ??= new()).Task;
        IPlatformAccountError? failure = await WaitForAuthentication(unless: interruption);
        return interruption.IsCompleted ? await interruption : failure is null ? await ConnectClient() : Refuse("authentication failed");
    }

    async Task<IPlatformAccountError?> WaitForAuthentication(Task unless)
    {
        var login = new TaskCompletionSource<IPlatformAccountError?>();
        _accountManager.OnAuthenticated += Succeed;
        _accountManager.OnFailedToAuthenticate += Fail;
        try
        {
            return await Task.WhenAny(login.Task, unless) == login.Task ? await login.Task : null;
        }
        finally
        {
            _accountManager.OnAuthenticated -= Succeed;
            _accountManager.OnFailedToAuthenticate -= Fail;
        }

        void Succeed() => login.TrySetResult(null);

        void Fail(IPlatformAccountError error) => login.TrySetResult(error);
    }

    Task<MetagameConnectionError?> ConnectClient()
    {
        Task<MetagameConnectionError?> attempt = (_attempt ??= new()).Task;
        _metagameClient.Account = _accountManager.Account;
        _metagameClient.Connect();
        return attempt;
    }

    /// <summary>What has waited is sent last: a request that fails at once may disconnect, which nobody should hear of before the arrival.</summary>
    void Arrive(Action? raiseEvent)
    {
        try
        {
            EndAttempt(error: null, raiseEvent);
        }
        finally
        {
            if (IsConnected)
                _requestHandler.SendWaitingRequests();
        }
    }

    /// <summary>Ends all calls of <see cref="Connect"/>, also those that haven't dialled yet.</summary>
    void Interrupt(string reason, Action? raiseEvent = null)
    {
        MetagameConnectionError error = Refusal(reason);
        TaskCompletionSource<MetagameConnectionError>? interruption = _interruption;
        _interruption = null;
        try
        {
            EndAttempt(error, raiseEvent);
        }
        finally
        {
            interruption?.SetResult(error);
        }
    }

    /// <summary>The listeners hear first. If one of them connects again, that is a new attempt, which isn't ended here.</summary>
    void EndAttempt(MetagameConnectionError? error, Action? raiseEvent = null)
    {
        TaskCompletionSource<MetagameConnectionError?>? attempt = _attempt;
        _attempt = null;
        try
        {
            if (!_isSilenced)
                raiseEvent?.Invoke();
        }
        finally
        {
            attempt?.SetResult(error);
        }
    }
}
