using System.Text.Json.Serialization;

namespace Tessary.Platform.Clans.API.Models;

/// <summary>Founds a clan.</summary>
readonly record struct CreateClanRequest(
    [property: JsonPropertyName("publicID")] string PublicID,
    [property: JsonPropertyName("name")] string? Name,
    [property: JsonPropertyName("metadata")] IReadOnlyDictionary<string, string> Metadata,
    [property: JsonPropertyName("ownerPublicID")] string OwnerPublicID,
    [property: JsonPropertyName("allowApplication")] bool AllowApplication,
    [property: JsonPropertyName("autoJoin")] bool AutoJoin,
    [property: JsonPropertyName("region")] string? Region,
    [property: JsonPropertyName("description")] string? Description);
