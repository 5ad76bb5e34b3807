using System.Text.Json.Serialization;

namespace Tessary.Platform.Clans.API.Models;

/// <summary>Applies for a place in a clan.</summary>
readonly record struct JoinClanRequest(
    [property: JsonPropertyName("level")] string Level,
    [property: JsonPropertyName("playerPublicID")] string PlayerPublicID,
    [property: JsonPropertyName("message")] string? Message);
