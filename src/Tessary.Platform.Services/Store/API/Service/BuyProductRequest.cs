using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Service;

/// <summary>Buys a product for its currencies.</summary>
sealed record BuyProductRequest([property: JsonPropertyName("productId")] string ProductId);
