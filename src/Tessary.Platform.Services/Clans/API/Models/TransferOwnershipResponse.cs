namespace Tessary.Platform.Clans.API.Models;

/// <summary>Whether a clan has changed hands.</summary>
sealed record TransferOwnershipResponse(bool? Success) : IClansResponse;
