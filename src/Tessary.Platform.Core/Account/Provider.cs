using System.Text.Json.Serialization;

namespace Tessary.Platform.Account;

/// <summary>One linked provider in an answer of the authentication service.</summary>
sealed record Provider(
    [property: JsonPropertyName("providerName")] string? ProviderName,
    [property: JsonPropertyName("providerUserId")] string? ProviderUserId);
