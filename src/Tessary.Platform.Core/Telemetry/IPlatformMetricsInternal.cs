namespace Tessary.Platform.Telemetry;

/// <summary>The instruments as the upload sees them.</summary>
public interface IPlatformMetricsInternal : IPlatformMetrics
{
    /// <summary>A copy.</summary>
    IReadOnlyList<IInstrumentBase> GetInstrumentList();
}
