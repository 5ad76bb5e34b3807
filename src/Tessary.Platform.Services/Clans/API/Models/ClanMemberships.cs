namespace Tessary.Platform.Clans.API.Models;

/// <summary>Those who have to do with a clan and aren't its members.</summary>
sealed record ClanMemberships(
    RosterMembership?[]? Banned, RosterMembership?[]? Denied, RosterMembership?[]? PendingApplications,
    RosterMembership?[]? PendingInvites);
