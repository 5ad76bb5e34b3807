using System.Text.Json.Serialization;

namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <inheritdoc cref="IMetric"/>
[JsonConverter(typeof(MetricConverter))]
public sealed record Metric(string? Description, string Name, string? Unit, IMetricType MetricType) : IMetric;
