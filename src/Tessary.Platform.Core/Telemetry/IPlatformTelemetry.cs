namespace Tessary.Platform.Telemetry;

/// <summary>Measurements, which a share of the installs uploads.</summary>
public interface IPlatformTelemetry
{
    /// <summary>Whether this install uploads was settled at the start: new options change only the interval.</summary>
    ITelemetryOptions? Options { get; set; }

    IPlatformMetrics Metrics { get; }
}
