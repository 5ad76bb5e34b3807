namespace Tessary.Platform.Telemetry;

/// <summary>How values are spread, for each set of tags.</summary>
public interface IHistogram
{
    void Observe(double value, IReadOnlyDictionary<string, string>? tags = null);
}
