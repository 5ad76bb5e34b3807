using Tessary.Platform.Telemetry.OpenTelemetry;

namespace Tessary.Platform.Telemetry.Instruments;

/// <inheritdoc cref="ICounter"/>
public abstract class BaseCounter(string name, string? description, string? unit, IReadOnlyDictionary<string, string> tags)
    : InstrumentBase<NumberDataPoint>(name, description, unit, tags), ICounter
{
    public void Add(int amount, IReadOnlyDictionary<string, string>? tags = null) => Measure(tags, point => point.AsDouble += amount);

    protected override IMetricType Collect(IReadOnlyList<NumberDataPoint> points) => new Sum(AggregationTemporality, points, IsMonotonic: true);
}
