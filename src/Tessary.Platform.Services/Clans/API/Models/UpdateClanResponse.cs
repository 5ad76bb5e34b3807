namespace Tessary.Platform.Clans.API.Models;

/// <summary>Whether a clan was changed.</summary>
sealed record UpdateClanResponse(bool? Success) : IClansResponse;
