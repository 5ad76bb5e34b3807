namespace Tessary.Platform.Clans.API.Models;

/// <summary>A clan with its members and applicants.</summary>
sealed record GetClanByIdResponse(
    bool? Success, string? Name, Dictionary<string, string>? Metadata, int? MembershipCount, string? PublicID, bool? AllowApplication,
    bool? AutoJoin, ClanOwner? Owner, RosterMembership?[]? Roster, ClanMemberships? Memberships) : IClansResponse;
