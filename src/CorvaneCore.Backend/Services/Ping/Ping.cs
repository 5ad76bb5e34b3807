/*
 * Sends a number through the base class's request path, logs the outcome and hands the answer or
 * the error on to the caller.
 */
using CorvaneCore.Logging;
using Google.Protobuf.WellKnownTypes;
using Tessary.Platform.Metagame;

namespace CorvaneCore.Backend.Services.Ping;

/// <summary>Asks the server to send a number back.</summary>
public sealed class Ping(IMetagameConnection? connection) : BaseService("ping", connection, Logger)
{
    /// <summary>
    /// Static because it is passed to the base constructor, which runs before instance members can
    /// be used.
    /// </summary>
    static readonly ILogger Logger = LogManager.GetLogger<Ping>();

    public async Task<(Int32Value? Response, ServiceError? Error)> SendPingAsync(int num, CancellationToken ct, TimeSpan? timeout = null)
    {
        Logger.LogDebug($"Sending ping {num} to server");
        (Int32Value? response, ServiceError? error) = await RequestAsync<Int32Value>("ping", new Int32Value { Value = num }, ct, timeout);
        // A failure is logged twice: the base class has already warned with the route, and this
        // line adds the number.
        if (error is null)
            Logger.LogDebug($"Received response to ping {response?.Value}");
        else
            Logger.LogWarning($"Ping {num} failed: {error}");
        return (response, error);
    }
}
