namespace Tessary.Platform.Telemetry.OpenTelemetry;

/// <summary>The point of a histogram.</summary>
public sealed class HistogramDataPoint : DataPoint
{
    public double Sum { get; set; }
    public int Count { get; set; }
    public double Min { get; set; }
    public double Max { get; set; }

    /// <summary>Always 0: a 1 would tell the collector that the point has no value.</summary>
    public int Flags => 0;

    public double[] ExplicitBounds { get; set; } = [];

    /// <summary>One more than there are bounds.</summary>
    public int[] BucketCounts { get; set; } = [];
}
