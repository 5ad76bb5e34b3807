namespace Tessary.Platform.Clans.API.Models;

/// <summary>Whether a member's level was changed.</summary>
sealed record PromoteOrDemoteMemberResponse(bool? Success) : IClansResponse;
