namespace Tessary.Platform;

/// <summary>Where the services are and what they ask for at the door, as "Platform.json" in the content has it.</summary>
public sealed record PlatformSettings
{
    public const string FileName = "Platform.json";

    public required ServiceHosts Hosts { get; init; }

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
