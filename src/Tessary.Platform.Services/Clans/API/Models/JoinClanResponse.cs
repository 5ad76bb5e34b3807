namespace Tessary.Platform.Clans.API.Models;

/// <summary>Whether an application was taken, and approved at once.</summary>
sealed record JoinClanResponse(bool? Success, bool? Approved) : IClansResponse;
