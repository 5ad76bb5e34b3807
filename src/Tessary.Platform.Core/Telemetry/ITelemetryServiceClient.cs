using Tessary.Platform.Logging.Remote;

namespace Tessary.Platform.Telemetry;

/// <summary>The way to the collector of metrics.</summary>
public interface ITelemetryServiceClient<in TBody>
{
    /// <summary>From any thread. The task ends when the upload is on its way, not when it is answered.</summary>
    Task SendFlushDispatcher(TBody body, Action<ErrorResponse>? onFail = null, Action? onSuccess = null);
}
