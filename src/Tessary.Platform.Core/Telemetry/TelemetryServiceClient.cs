using System.Text.Json;
using Tessary.Platform.Logging.Remote;
using Tessary.Platform.Networking;
using Tessary.Platform.Telemetry.OpenTelemetry;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Telemetry;

/// <summary>Posts metrics in the JSON form of the OpenTelemetry protocol.</summary>
public sealed class TelemetryServiceClient(IPlatformNetworking networking, IPlatformThreading threading)
    : ITelemetryServiceClient<TelemetryServiceRequestBody>
{
    static readonly JsonSerializerOptions CamelCase = new(PlatformJson.Options) { PropertyNamingPolicy = JsonNamingPolicy.CamelCase };

    public Task SendFlushDispatcher(TelemetryServiceRequestBody body, Action<ErrorResponse>? onFail = null, Action? onSuccess = null) =>
        threading.Dispatch(() => SendFlush(body, onFail, onSuccess));

    public void SendFlush(TelemetryServiceRequestBody body, Action<ErrorResponse>? onFail = null, Action? onSuccess = null) => networking.SendRequest(
        HTTPMethod.Post, $"https://{PlatformServices.TelemetryHost}/v1/metrics", body: JsonSerializer.SerializeToElement(body, CamelCase),
        headers: new() { ["Content-Type"] = "application/json" }, callback: ErrorResponse.Choosing<TelemetryResponse>(onFail, onSuccess));
}
