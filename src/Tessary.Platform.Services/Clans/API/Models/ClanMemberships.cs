namespace Tessary.Platform.Clans.API.Models;

/// <summary>Those who want to join a clan.</summary>
sealed record ClanMemberships(RosterMembership?[]? PendingApplications);
