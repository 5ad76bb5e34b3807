namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>Of the kinds of value that the protocol knows, only texts are sent.</summary>
public readonly record struct AttributeValue(string StringValue);
