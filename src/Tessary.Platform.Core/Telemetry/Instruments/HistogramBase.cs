using Tessary.Platform.Telemetry.OpenTelemetry;

namespace Tessary.Platform.Telemetry.Instruments;

/// <summary>Counts values in buckets. Each bucket reaches up to its bound and includes it; the last has none.</summary>
public abstract class HistogramBase(
    string name, string? description, string? unit, IReadOnlyDictionary<string, string> tags, double[]? explicitBounds)
    : InstrumentBase<HistogramDataPoint>(name, description, unit, tags), IHistogram
{
    readonly double[] _explicitBounds = [.. (explicitBounds ?? []).Order()];

    public void Observe(double value, IReadOnlyDictionary<string, string>? tags = null) => Measure(tags, point =>
    {
        if (point.Count++ == 0)
            (point.Min, point.Max, point.ExplicitBounds, point.BucketCounts) = (value, value, _explicitBounds, new int[_explicitBounds.Length + 1]);
        (point.Sum, point.Min, point.Max) = (point.Sum + value, Math.Min(point.Min, value), Math.Max(point.Max, value));

        int found = Array.BinarySearch(_explicitBounds, value);
        point.BucketCounts[found >= 0 ? found : ~found]++;
    });

    protected override IMetricType Collect(IReadOnlyList<HistogramDataPoint> points) => new Histogram(AggregationTemporality, points);
}
