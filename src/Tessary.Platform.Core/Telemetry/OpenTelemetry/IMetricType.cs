namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>The points of a metric. The name of the class is the name of its member in the upload.</summary>
public interface IMetricType
{
    AggregationTemporality AggregationTemporality { get; }
}
