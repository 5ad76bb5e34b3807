namespace Tessary.Platform.Telemetry.Instruments;

/// <summary>Only here to tell older callers where to look.</summary>
[Obsolete("Public implementation now provided by DeltaAggregationCounter.")]
public sealed class Counter;
