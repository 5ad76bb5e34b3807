namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>The points of a counter.</summary>
public sealed record Sum(AggregationTemporality AggregationTemporality, IReadOnlyList<NumberDataPoint> DataPoints, bool IsMonotonic) : IMetricType;
