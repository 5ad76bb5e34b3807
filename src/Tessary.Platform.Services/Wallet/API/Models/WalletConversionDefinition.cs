using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Models;

/// <summary>A rate, as the service sends it.</summary>
sealed record WalletConversionDefinition(
    [property: JsonPropertyName("from")] string? From,
    [property: JsonPropertyName("to")] string? To,
    [property: JsonPropertyName("ratio")] float Ratio);
