using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>An order, as the service sends it. Its last two members tell its kind.</summary>
sealed record Order(
    [property: JsonPropertyName("id")] string? Id,
    [property: JsonPropertyName("productId")] string? ProductId,
    [property: JsonPropertyName("claimed")] bool Claimed,
    [property: JsonPropertyName("metagameOrder")] MetagameOrder? MetagameOrder,
    [property: JsonPropertyName("iapOrder")] IapOrder? IapOrder);
