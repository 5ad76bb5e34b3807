using System.Text.Json.Serialization;

namespace Tessary.Platform.Clans.API.Models;

/// <summary>Names the new owner.</summary>
readonly record struct TransferOwnershipRequest([property: JsonPropertyName("playerPublicID")] string PlayerPublicID);
