namespace Tessary.Platform.Clans.API.Models;

/// <summary>Whether an owner has left.</summary>
sealed record LeaveClanResponse(bool? Success) : IClansResponse;
