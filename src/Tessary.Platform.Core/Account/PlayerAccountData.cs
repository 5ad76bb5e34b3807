using System.Text.Json.Serialization;

namespace Tessary.Platform.Account;

/// <inheritdoc cref="IPlayerAccountData"/>
public sealed record PlayerAccountData : IPlayerAccountData
{
    [JsonPropertyName("fiu")] public string? Fiu { get; set; }
    [JsonPropertyName("bundleId")] public string? BundleId { get; set; }
    [JsonPropertyName("platform")] public string? Platform { get; set; }
    [JsonPropertyName("buildNumber")] public string? BuildNumber { get; set; }
    [JsonPropertyName("deviceType")] public string? DeviceType { get; set; }
    [JsonPropertyName("clientVersion")] public string? ClientVersion { get; set; }
    [JsonPropertyName("language")] public string? Language { get; set; }
    [JsonPropertyName("osVersion")] public string? OsVersion { get; set; }
    [JsonPropertyName("region")] public string? Region { get; set; }
}
