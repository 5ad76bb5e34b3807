namespace Tessary.Platform.Clans.API.Models;

/// <summary>Whether a member was removed.</summary>
sealed record RemoveMemberResponse(bool? Success) : IClansResponse;
