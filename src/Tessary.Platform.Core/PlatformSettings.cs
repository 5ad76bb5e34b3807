namespace Tessary.Platform;

/// <summary>Where the services are and what they ask for at the door, as "Platform.json" in the content has it.</summary>
public sealed record PlatformSettings
{
    public const string FileName = "Platform.json";

    public required ServiceHosts Hosts { get; init; }

    /// <summary>The hosts that are asked for the time over SNTP, in turn.</summary>
    public required IReadOnlyList<string> TimeServers { get; init; }

    /// <summary>Answers a GET with the seconds since 1970.</summary>
    public required string TimeUrl { get; init; }

    /// <summary>Hears which experiments a player takes part in.</summary>
    public required string ExperimentsUrl { get; init; }

    /// <summary>Has the newest table of device tiers, for tools.</summary>
    public required string ContentDeliveryHost { get; init; }

    /// <summary>The remote configuration of Production and Alpha.</summary>
    public required ServiceLogin ProductionRemoteConfig { get; init; }

    /// <summary>That of all other environments.</summary>
    public required ServiceLogin StagingRemoteConfig { get; init; }

    /// <summary>The attribution service's name for the game.</summary>
    public required string AttributionAppToken { get; init; }

    /// <summary>User and password for the store's test webhook, in Base64. It is never shipped.</summary>
    public string? StoreWebhookCredential { get; init; }

    /// <summary>The user that the test login provider signs in as, and his token. Only a test build has them.</summary>
    public string? TestProviderPlayerId { get; init; }

    /// <inheritdoc cref="TestProviderPlayerId"/>
    public string? TestProviderToken { get; init; }

    /// <summary>Whether a name is of the kind that stands for "there is no server". Nothing is ever sent there, or looked up.</summary>
    public static bool IsNowhere(string host) => host.TrimEnd('.').EndsWith(".invalid", StringComparison.OrdinalIgnoreCase);
}
