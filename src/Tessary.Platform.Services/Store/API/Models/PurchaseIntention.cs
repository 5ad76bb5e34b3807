using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>The product that a coming payment for a SKU is meant for.</summary>
sealed record PurchaseIntention(
    [property: JsonPropertyName("productId")] string ProductId,
    [property: JsonPropertyName("sku")] string Sku);
