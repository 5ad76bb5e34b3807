namespace Tessary.Platform.Clans.API.Models;

/// <summary>Whether a clan was founded.</summary>
sealed record CreateClanResponse(bool? Success) : IClansResponse;
