using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Service;

/// <summary>Asks the service to take amounts off the balance.</summary>
sealed record DeductFundsRequest(
    [property: JsonPropertyName("currencies")] IReadOnlyDictionary<string, long> Currencies,
    [property: JsonPropertyName("reason")] string? Reason);
