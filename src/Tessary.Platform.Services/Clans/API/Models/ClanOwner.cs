namespace Tessary.Platform.Clans.API.Models;

/// <summary>The owner of a clan.</summary>
sealed record ClanOwner(string? Name, Dictionary<string, string>? Metadata, int MembershipCount, string? PublicID, int OwnershipCount);
