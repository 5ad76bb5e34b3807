namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>The points of a histogram.</summary>
public sealed record Histogram(AggregationTemporality AggregationTemporality, IReadOnlyList<HistogramDataPoint> DataPoints) : IMetricType;
