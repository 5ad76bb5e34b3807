using Tessary.Platform.Telemetry.OpenTelemetry;

namespace Tessary.Platform.Telemetry.Instruments;

/// <summary>A histogram that is empty again after each upload.</summary>
public sealed class DeltaAggregationHistogram(
    string name, string? description, string? unit, IReadOnlyDictionary<string, string> tags, double[]? explicitBounds)
    : HistogramBase(name, description, unit, tags, explicitBounds)
{
    protected override AggregationTemporality AggregationTemporality => AggregationTemporality.Delta;
}
