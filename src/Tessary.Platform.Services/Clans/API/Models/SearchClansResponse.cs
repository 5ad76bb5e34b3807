namespace Tessary.Platform.Clans.API.Models;

/// <summary>The clans that match a term.</summary>
sealed record SearchClansResponse(bool? Success, ClanSummary?[]? Clans) : IClansResponse;
