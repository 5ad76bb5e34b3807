using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Models;

/// <summary>One currency, as the service sends it.</summary>
sealed record WalletCurrency(
    [property: JsonPropertyName("type")] string? Type,
    [property: JsonPropertyName("amount")] long Amount,
    [property: JsonPropertyName("metadata")] OrderedDictionary<string, CurrencyMetadata>? Metadata);
