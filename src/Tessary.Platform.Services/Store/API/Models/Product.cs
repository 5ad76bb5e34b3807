using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>An entry of the catalogue, as the service sends it.</summary>
sealed record Product(
    [property: JsonPropertyName("id")] string? Id,
    [property: JsonPropertyName("type")] string? Type,
    [property: JsonPropertyName("price")] Price? Price,
    [property: JsonPropertyName("content")] Content? Content,
    [property: JsonPropertyName("metadata"), JsonConverter(typeof(MetadataConverter))] IReadOnlyDictionary<string, object?>? Metadata,
    [property: JsonPropertyName("isSupplyLimited")] bool IsSupplyLimited,
    [property: JsonPropertyName("initialSupply")] int InitialSupply,
    [property: JsonPropertyName("supply")] int Supply,
    [property: JsonPropertyName("isTimeLimited")] bool IsTimeLimited,
    [property: JsonPropertyName("availabilityStartTime")] string? AvailabilityStartTime,
    [property: JsonPropertyName("availabilityEndTime")] string? AvailabilityEndTime,
    [property: JsonPropertyName("sectionIds")] string[]? SectionIds);
