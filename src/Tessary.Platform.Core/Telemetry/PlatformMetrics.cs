using Tessary.Platform.Device;
using Tessary.Platform.Telemetry.Instruments;

namespace Tessary.Platform.Telemetry;

/// <summary>The list of all instruments, each with the tags that say which game has measured, and where.</summary>
public sealed class PlatformMetrics(
    IPlatformIdentification identification, PlatformType platformType, PlatformEnvironment environment,
    IReadOnlyDictionary<string, string>? additionalTags = null) : IPlatformMetricsInternal
{
    readonly List<IInstrumentBase> _instrumentList = [];
    readonly Lock _instrumentListLock = new();

    public IReadOnlyDictionary<string, string> GlobalAttributes { get; } = Join(
        [new("game_id", identification.GameTokenId), new("sdk_environment", environment.ToString()), new("platform", platformType.ToString())],
        additionalTags);

    public ICounter CreateCounter(string name, string? description, string? unit, IReadOnlyDictionary<string, string>? tags = null) =>
        Keep(new DeltaAggregationCounter(FullName(name, unit), description, unit, Join(GlobalAttributes, tags)));

    public IGauge CreateGauge(string name, string? description, string? unit, IReadOnlyDictionary<string, string>? tags = null) =>
        Keep(new DeltaAggregationGauge(FullName(name, unit), description, unit, Join(GlobalAttributes, tags)));

    public IHistogram CreateHistogram(
        string name, string? description, string? unit, IReadOnlyDictionary<string, string>? tags = null, double[]? explicitBounds = null) =>
        Keep(new DeltaAggregationHistogram(FullName(name, unit), description, unit, Join(GlobalAttributes, tags), explicitBounds));

    public IReadOnlyList<IInstrumentBase> GetInstrumentList()
    {
        lock (_instrumentListLock)
            return [.. _instrumentList];
    }

    public IReadOnlyList<ICounter>? GetCounterList() => null;

    /// <summary>Throws for a key that stands in both.</summary>
    static OrderedDictionary<string, string> Join(IEnumerable<KeyValuePair<string, string>> tags, IEnumerable<KeyValuePair<string, string>>? more) =>
        new(tags.Concat(more ?? []));

    string FullName(string name, string? unit) => Helpers.GetMetricFullyQualifiedName(identification.GameTokenId, name, unit);

    T Keep<T>(T instrument) where T : IInstrumentBase
    {
        lock (_instrumentListLock)
            _instrumentList.Add(instrument);
        return instrument;
    }
}
