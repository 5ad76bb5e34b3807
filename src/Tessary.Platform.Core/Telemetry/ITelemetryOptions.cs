namespace Tessary.Platform.Telemetry;

/// <summary>How the services' measurements are uploaded.</summary>
public interface ITelemetryOptions
{
    /// <summary>In milliseconds.</summary>
    int FlushInterval { get; set; }

    /// <summary>The share of installs that upload, from 0 to 1. Any other value counts as 0.</summary>
    double SamplingRate { get; set; }

    /// <summary>Added to every measurement.</summary>
    Dictionary<string, string> AdditionalGlobalTags { get; set; }
}
