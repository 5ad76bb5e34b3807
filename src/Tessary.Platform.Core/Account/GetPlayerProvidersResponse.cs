using System.Text.Json.Serialization;

namespace Tessary.Platform.Account;

/// <summary>The providers that are linked to an account.</summary>
sealed record GetPlayerProvidersResponse([property: JsonPropertyName("providers")] List<Provider?>? Providers);
