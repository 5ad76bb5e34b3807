using Tessary.Platform.ApplicationEvents;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;
using Tessary.Platform.Networking;
using Tessary.Platform.Telemetry.OpenTelemetry;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Telemetry;

/// <summary>Owns the instruments and, on an install that was sampled, uploads what they have measured. Without options they only record.</summary>
public sealed class PlatformTelemetry : IPlatformTelemetry
{
    readonly ITelemetryServiceClient<TelemetryServiceRequestBody> _serviceClient;
    readonly FlushLoop _loop;

    public PlatformTelemetry(
        ITelemetryOptions? options, IPlatformIdentification identification, IPlatformApplicationEvents applicationObserver,
        IPlatformNetworking networking, IPlatformThreading threading, IPlatformLogger? logger, PlatformEnvironment environment,
        PlatformType platformType, ITelemetryServiceClient<TelemetryServiceRequestBody>? serviceClient = null)
    {
        (Options, Logger) = (options, logger);
        IsEnabled = options != null && Random.Shared.NextDouble() < options.SamplingRate;
        if (IsEnabled)
            logger?.LogInfo("[Telemetry] User was sampled, telemetry enabled.");

        InternalMetrics = new(identification, platformType, environment, options?.AdditionalGlobalTags);
        MetricsResource = new([new("service.name", new(identification.TenantId))]);
        _serviceClient = serviceClient ?? new TelemetryServiceClient(networking, threading);
        _loop = new(applicationObserver, () => Options?.FlushInterval, Flush);
    }

    public ITelemetryOptions? Options { get; set; }
    public IPlatformLogger? Logger { get; }
    public bool IsEnabled { get; }
    public IPlatformMetrics Metrics => InternalMetrics;
    public PlatformMetrics InternalMetrics { get; }
    public Resource MetricsResource { get; }

    public void Pause() => _loop.Pause();

    public void Resume() => _loop.Resume();

    /// <summary>Sends what has changed since the last time. If that fails, it is lost.</summary>
    public Task Flush()
    {
        if (!IsEnabled)
            return Task.CompletedTask;

        List<Metric> metrics = [];
        foreach (IInstrumentBase instrument in InternalMetrics.GetInstrumentList().Where(instrument => instrument.IsDirty))
        {
            instrument.IsDirty = false;   // first, so that a measurement in between leaves it dirty
            metrics.Add(instrument.GetOpenTelemetryMetric());
        }
        if (metrics.Count == 0)
        {
            Logger?.LogInfo("[Telemetry] No metrics to flush");
            return Task.CompletedTask;
        }
        Logger?.LogInfo("[Telemetry] Flushing metrics");
        return _serviceClient.SendFlushDispatcher(new([new(MetricsResource, [new(metrics)])]));
    }
}
