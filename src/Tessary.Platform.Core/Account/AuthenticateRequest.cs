using System.Text.Json.Serialization;

namespace Tessary.Platform.Account;

/// <summary>Proves that the computer holds an account's secret.</summary>
sealed record AuthenticateRequest(
    [property: JsonPropertyName("tenantId")] string TenantId,
    [property: JsonPropertyName("accountId")] string AccountId,
    [property: JsonPropertyName("securityToken")] string? SecurityToken,
    [property: JsonPropertyName("accountData")] PlayerAccountData AccountData);
