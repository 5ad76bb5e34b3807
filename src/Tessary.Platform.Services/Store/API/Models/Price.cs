using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>A price, as the service sends it.</summary>
sealed record Price(
    [property: JsonPropertyName("sku")] string? Sku,
    [property: JsonPropertyName("currencies")] OrderedDictionary<string, long>? Currencies);
