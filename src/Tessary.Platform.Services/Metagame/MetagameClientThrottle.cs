using Tessary.Platform.Account;

namespace Tessary.Platform.Metagame;

/// <summary>Makes a fast server look slow and uneven. Latency and variance are seconds of the world's time: a pause holds the answers.</summary>
public sealed class MetagameClientThrottle(IMetagameClient client, float latency, float variance) : IMetagameClient
{
    /// <summary>The seconds between two answers, at least.</summary>
    const double Spacing = 0.02;

    readonly Random _rand = new();
    double _lastDepartureTimestamp;

    public IMetagameClientStatusHandler StatusHandler
    {
        get => client.StatusHandler;
        set => client.StatusHandler = value;
    }

    /// <summary>Its own: the wrapped client doesn't get it.</summary>
    public IPlayerAccount? Account { get; set; }

    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => true;

    public void Request<TResponse>(string route, object? parameters, Action<TResponse> success, Action<IMetagameError> failure)
    {
        Step().Drop();

        async Task Step()
        {
            await Frame.Next(CancellationToken.None);
            (TResponse? response, IMetagameError? error) = await Request<TResponse>(route, parameters);
            if (error is null)
                success(response!);
            else
                failure(error);
        }
    }

    public Task<(TResponse? Response, IMetagameError? Error)> Request<TResponse>(string route, object? parameters) =>
        DelayTask(client.Request<TResponse>(route, parameters));

    public void Subscribe<TResponse>(string route, Action<TResponse> callback) => client.Subscribe(route, callback);

    public void Unsubscribe(string route) => client.Unsubscribe(route);

    public bool IsConnected() => client.IsConnected();

    public bool IsDisconnected() => client.IsDisconnected();

    public void Connect() => client.Connect();

    public void Reconnect() => client.Reconnect();

    public void Disconnect() => client.Disconnect();

    public void ForceDisconnect() => client.ForceDisconnect();

    public void ClearCallbacks() => client.ClearCallbacks();

    public void Destroy() => client.Destroy();

    static async Task<TResult> DelayAction<TResult>(Task<TResult> task, float delay)
    {
        int milliseconds = (int)(delay * 1000);
        await Frame.Delay(milliseconds / 1000f, CancellationToken.None);
        return await task;
    }

    Task<TResult> DelayTask<TResult>(Task<TResult> task)
    {
        double pending = Math.Max(_lastDepartureTimestamp - Time.Elapsed, 0);
        double wait = Math.Max(latency + variance * _rand.NextDouble(), pending + Spacing);
        _lastDepartureTimestamp = Time.Elapsed + wait;
        return DelayAction(task, (float)wait);
    }
}
