namespace Tessary.Platform.Clans.API.Models;

/// <summary>A clan in one of a player's lists.</summary>
sealed record PlayerClanInfo(string? Name, string? PublicID);
