namespace Tessary.Platform.Telemetry;

/// <summary>Makes instruments, on any thread. A tag whose key is already a global one is an error.</summary>
public interface IPlatformMetrics
{
    ICounter CreateCounter(string name, string? description, string? unit, IReadOnlyDictionary<string, string>? tags = null);

    IGauge CreateGauge(string name, string? description, string? unit, IReadOnlyDictionary<string, string>? tags = null);

    IHistogram CreateHistogram(
        string name, string? description, string? unit, IReadOnlyDictionary<string, string>? tags = null, double[]? explicitBounds = null);

    [Obsolete("Deprecated, please do not use this method as it could lead to instability.")]
    IReadOnlyList<ICounter>? GetCounterList();
}
