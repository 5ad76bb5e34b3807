using System.Text.Json.Serialization;
using Tessary.Platform.Serialization;

namespace Tessary.Platform.Account;

/// <summary>An account as the service sends it and its file keeps it. Ban and dates are written but never read: they stay empty.</summary>
public sealed class PlayerAccount : IPlayerAccount
{
    [JsonPropertyName("tenantId")] public string? TenantId { get; set; }
    [JsonPropertyName("id")] public string Id { get; set; } = "";
    [JsonPropertyName("securityToken")] public string? SecurityToken { get; set; }
    [JsonPropertyName("bannedUntil")] public DateTime BannedUntil { get; }
    [JsonPropertyName("banReason")] public string? BanReason { get; }
    [JsonPropertyName("lastLogin")] public DateTime LastLogin { get; }
    [JsonPropertyName("createdAt")] public DateTime CreatedAt { get; }
    [JsonPropertyName("updatedAt")] public DateTime UpdatedAt { get; }

    [JsonPropertyName("accountData"), JsonConverter(typeof(ConcreteConverter<PlayerAccountData>))]
    public IPlayerAccountData? AccountData { get; set; } = new PlayerAccountData();
}
