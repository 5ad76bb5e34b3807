using Tessary.Platform.Telemetry.OpenTelemetry;
using Attribute = Tessary.Platform.Telemetry.OpenTelemetry.Attribute;

namespace Tessary.Platform.Telemetry.Instruments;

/// <summary>Keeps one point for each set of tags until the next upload. Any thread may measure while another uploads.</summary>
public abstract class InstrumentBase<TPoint> : IInstrumentBase where TPoint : DataPoint, new()
{
    const int LongestTag = 200;
    const long NanosecondsInAMillisecond = 1_000_000;

    readonly TimeProvider _clock = Game.Nearest?.Clock ?? TimeProvider.System;
    readonly OrderedDictionary<string, TPoint> _dataPoints = [];
    readonly Lock _lock = new();
    volatile bool _isDirty = true;

    protected InstrumentBase(string name, string? description, string? unit, IReadOnlyDictionary<string, string> tags) =>
        (Name, Description, Unit, Tags, StartTime) = (name, description, unit, tags, Now);

    public string Name { get; }
    public string? Description { get; }
    public string? Unit { get; }

    /// <summary>Those of all its points, the global ones included.</summary>
    public IReadOnlyDictionary<string, string> Tags { get; }

    /// <summary>When it was made, in Unix nanoseconds.</summary>
    public long StartTime { get; }

    public int Record => 0;
    public bool IsDirty { get => _isDirty; set => _isDirty = value; }

    protected abstract AggregationTemporality AggregationTemporality { get; }

    long Now => _clock.GetUtcNow().ToUnixTimeMilliseconds() * NanosecondsInAMillisecond;

    public void TrySetDirty(bool value) => IsDirty = value;

    public Metric GetOpenTelemetryMetric()
    {
        lock (_lock)
        {
            var metric = new Metric(Description, Name, Unit, Collect([.. _dataPoints.Values]));
            _dataPoints.Clear();
            return metric;
        }
    }

    protected abstract IMetricType Collect(IReadOnlyList<TPoint> points);

    /// <summary>Changes the point of these tags, which is empty if it is their first.</summary>
    protected void Measure(IReadOnlyDictionary<string, string>? tags, Action<TPoint> change)
    {
        string key = tags is null ? "" : string.Concat(tags.Select(tag => $"{tag.Key}:{tag.Value},"));
        lock (_lock)
        {
            TrySetDirty(true);
            if (!_dataPoints.TryGetValue(key, out TPoint? point))
                _dataPoints[key] = point = new() { Attributes = AttributesFor(tags), StartTimeUnixNano = StartTime };
            change(point);
            point.TimeUnixNano = Now;
        }
    }

    List<Attribute> AttributesFor(IReadOnlyDictionary<string, string>? tags)
    {
        List<Attribute> attributes = [];
        foreach ((string rawKey, string rawValue) in new OrderedDictionary<string, string>(tags is null ? Tags : Tags.Concat(tags)))
        {
            (string key, string value) = (Helpers.SanitizeTag(rawKey), Helpers.SanitizeTag(rawValue));
            if (key.Length + value.Length > LongestTag)
                Log.Warning($"Ignoring invalid tag {key} with value {value}, errors found: should have at most {LongestTag} characters.");
            else
                attributes.Add(new(key, new(value)));
        }
        return attributes;
    }
}
