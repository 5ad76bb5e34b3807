using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>Marks a SKU as a subscription.</summary>
sealed record SubscriptionSku(
    [property: JsonPropertyName("sku")] string? Sku,
    [property: JsonPropertyName("transactionId")] string? TransactionId);
