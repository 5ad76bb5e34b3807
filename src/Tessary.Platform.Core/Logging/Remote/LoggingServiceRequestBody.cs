namespace Tessary.Platform.Logging.Remote;

/// <summary>A batch of lines. The service has room for facts about the device, but is told none.</summary>
public sealed record LoggingServiceRequestBody
{
    public string? DeviceId { get; init; }
    public string? DeviceModel { get; init; }
    public string? OsVersion { get; init; }
    public string? Locale { get; init; }
    public string? Timezone { get; init; }
    public bool IsSmart { get; init; }
    public string? SdkVersion { get; init; }
    public string? ProjectId { get; init; }
    public string? ProjectName { get; init; }
    public string? ProjectVersion { get; init; }
    public string? SessionId { get; init; }

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<LogMessage> Messages { get; init; } = [];
}
