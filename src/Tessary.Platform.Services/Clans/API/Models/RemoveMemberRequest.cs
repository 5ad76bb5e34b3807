using System.Text.Json.Serialization;

namespace Tessary.Platform.Clans.API.Models;

/// <summary>Names the member who is to go, and who asks for that.</summary>
readonly record struct RemoveMemberRequest(
    [property: JsonPropertyName("playerPublicID")] string PlayerPublicID,
    [property: JsonPropertyName("requestorPublicID")] string RequestorPublicID);
