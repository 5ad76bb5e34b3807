namespace Tessary.Platform.Clans.API.Models;

/// <summary>A player's place in a clan, or his application for one.</summary>
sealed record Membership(bool? Approved, bool? Denied, bool? Banned, MembershipClan? Clan, string? Level, string? Message);
