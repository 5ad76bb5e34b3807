using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Service;

/// <summary>Asks the service to add amounts to the balance.</summary>
sealed record AddFundsRequest(
    [property: JsonPropertyName("currencies")] IReadOnlyDictionary<string, long> Currencies,
    [property: JsonPropertyName("reason")] string? Reason);
