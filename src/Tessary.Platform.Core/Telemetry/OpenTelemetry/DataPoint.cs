namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>What was measured under one set of tags.</summary>
public abstract class DataPoint
{
    public IReadOnlyList<Attribute> Attributes { get; init; } = [];

    /// <summary>When the instrument was made.</summary>
    public long StartTimeUnixNano { get; init; }

    /// <summary>The latest measurement.</summary>
    public long TimeUnixNano { get; set; }
}
