using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>A section of the store's screen, as the service sends it.</summary>
sealed record Section(
    [property: JsonPropertyName("id")] string? Id,
    [property: JsonPropertyName("metadata"), JsonConverter(typeof(MetadataConverter))] IReadOnlyDictionary<string, object?>? Metadata);
