namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>The metrics of one upload.</summary>
public sealed record ScopeMetric(IReadOnlyList<Metric> Metrics);
