namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>One upload. The records of this folder travel with their names in camel case.</summary>
public sealed record TelemetryServiceRequestBody(IReadOnlyList<ResourceMetric> ResourceMetrics);
