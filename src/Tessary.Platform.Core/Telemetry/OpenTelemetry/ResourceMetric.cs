namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>Metrics with their sender.</summary>
public sealed record ResourceMetric(Resource Resource, IReadOnlyList<ScopeMetric> ScopeMetrics);
