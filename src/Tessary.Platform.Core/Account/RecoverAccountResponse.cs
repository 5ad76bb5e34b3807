using System.Text.Json.Serialization;

namespace Tessary.Platform.Account;

/// <summary>The answer to looking up, linking and unlinking a provider's identity.</summary>
sealed record RecoverAccountResponse(
    [property: JsonPropertyName("account")] PlayerAccount? Account,
    [property: JsonPropertyName("providers")] List<Provider?>? Providers);
