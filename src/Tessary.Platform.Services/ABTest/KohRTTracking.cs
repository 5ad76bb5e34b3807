namespace Tessary.Platform;

/// <summary>What the experiments manager knows this player's assignments by.</summary>
public sealed class KohRTTracking
{
    public string? TrackingKey { get; set; } = "";
    public string? TrackingValue { get; set; } = "";
}
