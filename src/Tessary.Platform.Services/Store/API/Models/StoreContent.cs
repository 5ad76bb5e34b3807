using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>The catalogue, as the service sends it.</summary>
sealed record StoreContent(
    [property: JsonPropertyName("productSkus")] ProductSku[]? ProductSkus,
    [property: JsonPropertyName("sections")] Section[]? Sections,
    [property: JsonPropertyName("products")] Product[]? Products,
    [property: JsonPropertyName("subscriptionSkus")] SubscriptionSku[]? SubscriptionSkus,
    [property: JsonPropertyName("refundConversion")] RefundConversion? RefundConversion);
