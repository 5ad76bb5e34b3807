using System.Text.Json.Serialization;

namespace Tessary.Platform.Account;

/// <summary>Names the account that a provider is to be unlinked from.</summary>
sealed record DisassociateAccountRequest(
    [property: JsonPropertyName("tenantId")] string TenantId,
    [property: JsonPropertyName("accountId")] string AccountId);
