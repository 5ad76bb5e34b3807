using Tessary.Platform.Telemetry.OpenTelemetry;

namespace Tessary.Platform.Telemetry.Instruments;

/// <summary>A counter that begins at 0 after each upload.</summary>
public sealed class DeltaAggregationCounter(string name, string? description, string? unit, IReadOnlyDictionary<string, string> tags)
    : BaseCounter(name, description, unit, tags)
{
    protected override AggregationTemporality AggregationTemporality => AggregationTemporality.Delta;
}
