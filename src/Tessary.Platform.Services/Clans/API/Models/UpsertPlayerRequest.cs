using System.Text.Json.Serialization;

namespace Tessary.Platform.Clans.API.Models;

/// <summary>Makes a player known to the clans service.</summary>
readonly record struct UpsertPlayerRequest(
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("metadata")] IReadOnlyDictionary<string, string> Metadata);
