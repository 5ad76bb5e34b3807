namespace Tessary.Platform;

/// <summary>What the server says about experiments.</summary>
public sealed class ABTestConfig
{
    public ABTestTest[]? Tests { get; set => field = value?.OfType<ABTestTest>().ToArray(); }   // JSON may have nulls among them

    public KohRTTracking? KohRTTracking { get; set; }
}
