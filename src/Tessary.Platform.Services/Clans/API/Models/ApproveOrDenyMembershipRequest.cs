using System.Text.Json.Serialization;

namespace Tessary.Platform.Clans.API.Models;

/// <summary>Names the applicant, and who decides.</summary>
readonly record struct ApproveOrDenyMembershipRequest(
    [property: JsonPropertyName("playerPublicID")] string PlayerPublicID,
    [property: JsonPropertyName("requestorPublicID")] string RequestorPublicID);
