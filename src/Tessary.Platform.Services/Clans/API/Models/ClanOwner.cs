namespace Tessary.Platform.Clans.API.Models;

/// <summary>The owner of a clan.</summary>
sealed record ClanOwner(string? Name, string? PublicID);
