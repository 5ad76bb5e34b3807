namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>Whether a point covers the time since the last upload, or all time.</summary>
public enum AggregationTemporality { Unspecified, Delta, Cumulative }
