using CorvaneCore.Backend;
using CorvaneCore.Backend.Services;
using CorvaneCore.Logging;
using Tessary.Platform.Metagame;
using Vantor.Backend.Services.Dotnet.Logic.Api;
using Vantor.Backend.Services.Dotnet.Logic.Serialization;

namespace Vantor.Backend.Services.Dotnet.Logic;

/// <summary>Offers fights to the server, which can check them. Without a connection a request is dropped: no answer, and no error.</summary>
public sealed class LogicService(IMetagameConnection? connection) : BaseService("dotnet", "logic", connection, Logger)
{
    static readonly ILogger Logger = LogManager.GetLogger<LogicService>();

    public Task<(object? Result, ServiceError? Error)> EncounterResolve(SimulationSteps payload, CancellationToken ct, TimeSpan? timeout = null) =>
        Invoke<object>("Encounter/Resolve", LogicRequest.Types.Method.Post, payload, ct, timeout);

    /// <summary>The server answers with the fight as it went there.</summary>
    public Task<(SimulationSteps? Result, ServiceError? Error)> EncounterResolveTest(
        SimulationSteps payload, CancellationToken ct, TimeSpan? timeout = null) =>
        Invoke<SimulationSteps>("Encounter/ResolveTest", LogicRequest.Types.Method.Post, payload, ct, timeout);

    /// <summary>The payload is read before this returns. If it can't be written, the task fails, not the caller.</summary>
    public async Task<(TResponse? Result, ServiceError? Error)> Invoke<TResponse>(
        string route, LogicRequest.Types.Method method, object payload, CancellationToken ct, TimeSpan? timeout = null)
    {
        var request = new LogicRequest { Route = route, Method = method, Payload = PayloadSerializer.Serialize(payload) };
        (LogicResponse? response, ServiceError? error) = await Invoke(request, ct, timeout);
        return (response is null ? default : PayloadSerializer.Deserialize<TResponse>(response.Payload), error);
    }

    public async Task<(LogicResponse? Response, ServiceError? Error)> Invoke(LogicRequest request, CancellationToken ct, TimeSpan? timeout = null)
    {
        if (!IsConnected)
        {
            Logger.LogDebug($"Not connected to backend, dropping logic request for route {request.Route}");
            return default;
        }

        Logger.LogDebug($"Sending logic request for route {request.Route} to server");
        (LogicResponse? response, ServiceError? error) = await RequestAsync<LogicResponse>("invoke", request, ct, timeout);
        if (error is null)
            Logger.LogDebug($"Received response to logic request for route {request.Route}");
        else
            Logger.LogWarning($"Logic request for route {request.Route} failed: {error}");
        return (response, error);
    }
}
