using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Service;

/// <summary>Asks for what a payment with real money has bought.</summary>
sealed record ClaimIapOrderRequest(
    [property: JsonPropertyName("transactionId")] string? TransactionId,
    [property: JsonPropertyName("productId")] string? ProductId);
