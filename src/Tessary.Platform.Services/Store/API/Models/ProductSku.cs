using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>Something for real money, as the service sends it.</summary>
sealed record ProductSku(
    [property: JsonPropertyName("sku")] string? Sku,
    [property: JsonPropertyName("referencePrice")] float ReferencePrice,
    [property: JsonPropertyName("fallbackPrice")] string? FallbackPrice,
    [property: JsonPropertyName("nonConsumable")] bool NonConsumable);
