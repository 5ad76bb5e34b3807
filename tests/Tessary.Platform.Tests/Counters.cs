using Tessary.Platform.Telemetry;
using Tessary.Platform.Telemetry.OpenTelemetry;

namespace Tessary.Platform.Tests;

/// <summary>What a platform's counters would upload.</summary>
static class Counters
{
    /// <summary>Those that have counted since they were last asked, such as "2 Account Manager SDK created accounts".</summary>
    public static string[] TakeCounts(this ITessaryPlatform platform) =>
    [
        .. from instrument in ((PlatformMetrics)platform.Telemetry.Metrics).GetInstrumentList()
           let metric = instrument.GetOpenTelemetryMetric()
           from point in (metric.MetricType as Sum)?.DataPoints ?? []
           select $"{point.AsDouble} {metric.Description}",
    ];
}
