namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>The points of a gauge.</summary>
public sealed record Gauge(AggregationTemporality AggregationTemporality, IReadOnlyList<NumberDataPoint> DataPoints) : IMetricType;
