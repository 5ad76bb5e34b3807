namespace Tessary.Platform.Telemetry;

/// <summary>Telemetry that uploads nothing until it is given a sampling rate.</summary>
public sealed class TelemetryOptions : ITelemetryOptions
{
    public int FlushInterval { get; set; } = 10_000;
    public double SamplingRate { get; set => field = value is >= 0 and <= 1 ? value : 0; }
    public Dictionary<string, string> AdditionalGlobalTags { get; set; } = [];
}
