namespace Tessary.Platform.Telemetry;

/// <summary>The collector's answer, in which nothing is read.</summary>
public sealed record TelemetryResponse;
