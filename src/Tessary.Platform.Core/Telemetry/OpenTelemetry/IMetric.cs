namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>What one instrument has to report.</summary>
public interface IMetric
{
    string? Description { get; }
    string Name { get; }
    string? Unit { get; }
    IMetricType MetricType { get; }
}
