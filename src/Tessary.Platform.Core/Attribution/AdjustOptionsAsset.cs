namespace Tessary.Platform.Attribution;

/// <summary>The attribution options of a game that keeps them among its content.</summary>
public sealed record AdjustOptionsAsset(string? IOSToken, string? AndroidToken, List<PreInstallTrackerData> PreInstallTrackers)
{
    public AdjustOptions ToAdjustOptions() => new() { Token = AndroidToken, PreInstallTrackers = [.. PreInstallTrackers] };
}
