using System.Text.Json.Serialization;

namespace Tessary.Platform.Account;

/// <summary>Asks for an account with the id that the computer has chosen.</summary>
sealed record CreateRequest(
    [property: JsonPropertyName("tenantId")] string TenantId,
    [property: JsonPropertyName("id")] string Id,
    [property: JsonPropertyName("accountData")] PlayerAccountData AccountData);
