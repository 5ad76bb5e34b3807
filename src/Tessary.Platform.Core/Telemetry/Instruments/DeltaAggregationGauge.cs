using Tessary.Platform.Telemetry.OpenTelemetry;

namespace Tessary.Platform.Telemetry.Instruments;

/// <summary>A gauge that reports only what was set since the last upload.</summary>
public sealed class DeltaAggregationGauge(string name, string? description, string? unit, IReadOnlyDictionary<string, string> tags)
    : GaugeBase(name, description, unit, tags)
{
    protected override AggregationTemporality AggregationTemporality => AggregationTemporality.Delta;
}
