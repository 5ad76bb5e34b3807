namespace Tessary.Platform.Attribution;

/// <summary>How a game is known to the attribution service.</summary>
public sealed class AdjustOptions : IPlatformServiceOptions
{
    /// <summary>Twelve lower-case letters and digits.</summary>
    public string? Token { get; set; }

    public PreInstallTrackerData[]? PreInstallTrackers { get; set; }
    public ITessaryPlatformOptions? Options { get; set; }
}
