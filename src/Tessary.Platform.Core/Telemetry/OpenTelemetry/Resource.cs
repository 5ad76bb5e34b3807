namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>Who has measured.</summary>
public sealed record Resource(IReadOnlyList<Attribute> Attributes, int DroppedAttributesCount = 0);
