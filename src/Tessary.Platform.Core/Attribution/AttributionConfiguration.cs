namespace Tessary.Platform.Attribution;

/// <summary>What the attribution library is started with.</summary>
public sealed record AttributionConfiguration(string? AppToken, AttributionEnvironment Environment, AttributionLogLevel LogLevel)
{
    public string? ExternalDeviceId { get; init; }

    /// <summary>The campaign that gets the credit when no other claims the install.</summary>
    public string? DefaultTracker { get; init; }

    public string SceneName { get; init; } = "";
    public string ProcessName { get; init; } = "";
    public bool IsSKAdNetworkHandlingDeactivated { get; init; }
    public bool IsPreinstallTrackingEnabled { get; init; }
}
