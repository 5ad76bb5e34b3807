using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>A granted item, as the service sends it.</summary>
sealed record Item(
    [property: JsonPropertyName("itemInfoId")] string? ItemInfoId,
    [property: JsonPropertyName("customFields"), JsonConverter(typeof(MetadataConverter))] IReadOnlyDictionary<string, object?>? CustomFields);
