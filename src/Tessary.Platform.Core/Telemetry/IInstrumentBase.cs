using Tessary.Platform.Telemetry.OpenTelemetry;

namespace Tessary.Platform.Telemetry;

/// <summary>What the upload needs of an instrument.</summary>
public interface IInstrumentBase
{
    /// <summary>Whether it is new, or has measured since the last upload.</summary>
    bool IsDirty { get; set; }

    /// <summary>Hands over all that was measured, and forgets it.</summary>
    Metric GetOpenTelemetryMetric();
}
