using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Service;

/// <summary>Asks the service for an amount of one currency, paid in another at the service's own price.</summary>
sealed record ConvertFundsRequest(
    [property: JsonPropertyName("sourceCurrencyType")] string SourceCurrencyType,
    [property: JsonPropertyName("destinationCurrencyType")] string DestinationCurrencyType,
    [property: JsonPropertyName("destinationCurrencyAmount")] long DestinationCurrencyAmount,
    [property: JsonPropertyName("reason")] string? Reason);
