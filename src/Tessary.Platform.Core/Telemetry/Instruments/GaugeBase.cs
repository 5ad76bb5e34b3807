using Tessary.Platform.Telemetry.OpenTelemetry;

namespace Tessary.Platform.Telemetry.Instruments;

/// <inheritdoc cref="IGauge"/>
public abstract class GaugeBase(string name, string? description, string? unit, IReadOnlyDictionary<string, string> tags)
    : InstrumentBase<NumberDataPoint>(name, description, unit, tags), IGauge
{
    public void Set(int value, IReadOnlyDictionary<string, string>? tags = null) => Measure(tags, point => point.AsDouble = value);

    protected override IMetricType Collect(IReadOnlyList<NumberDataPoint> points) => new OpenTelemetry.Gauge(AggregationTemporality, points);
}
