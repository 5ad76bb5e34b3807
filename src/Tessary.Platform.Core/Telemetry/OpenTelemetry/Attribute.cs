namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>A tag.</summary>
public sealed record Attribute(string Key, AttributeValue Value);
