namespace Tessary.Platform.Clans.API.Models;

/// <summary>Whether an application was decided.</summary>
sealed record ApproveOrDenyMembershipResponse(bool? Success) : IClansResponse;
