namespace Tessary.Platform.Clans.API.Models;

/// <summary>A clan that a search has found.</summary>
sealed record ClanSummary(
    string? Name, Dictionary<string, string>? Metadata, int? MembershipCount, string? PublicID, bool? AllowApplication, bool? AutoJoin);
