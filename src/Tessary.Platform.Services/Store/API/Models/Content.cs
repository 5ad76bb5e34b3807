using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>What a product grants, as the service sends it.</summary>
sealed record Content(
    [property: JsonPropertyName("currencies")] OrderedDictionary<string, long>? Currencies,
    [property: JsonPropertyName("items")] Item[]? Items);
