using System.Text.Json.Serialization;

namespace Tessary.Platform.Clans.API.Models;

/// <summary>Names the member whose level is to change, and who asks for that.</summary>
readonly record struct PromoteOrDemoteMemberRequest(
    [property: JsonPropertyName("playerPublicID")] string PlayerPublicID,
    [property: JsonPropertyName("requestorPublicID")] string RequestorPublicID);
