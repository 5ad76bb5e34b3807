namespace Tessary.Platform.Telemetry;

/// <summary>The latest value for each set of tags.</summary>
public interface IGauge
{
    void Set(int value, IReadOnlyDictionary<string, string>? tags = null);
}
