namespace Tessary.Platform.Clans.API.Models;

/// <summary>What every refusal holds.</summary>
sealed record ErrorResponse(string? Reason);
