using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>The part of an order that says that it was paid with real money.</summary>
sealed record IapOrder(
    [property: JsonPropertyName("transactionId")] string? TransactionId,
    [property: JsonPropertyName("sku")] string? Sku);
