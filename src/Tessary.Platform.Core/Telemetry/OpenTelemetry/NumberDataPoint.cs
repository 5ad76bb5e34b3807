namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>The point of a counter or a gauge.</summary>
public sealed class NumberDataPoint : DataPoint
{
    public int AsDouble { get; set; }
}
