namespace Tessary.Platform.Clans.API.Models;

/// <summary>Whether a player was written.</summary>
sealed record UpsertPlayerResponse(bool? Success) : IClansResponse;
