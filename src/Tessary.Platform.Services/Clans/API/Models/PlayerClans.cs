namespace Tessary.Platform.Clans.API.Models;

/// <summary>A player's clans, by how he stands with them.</summary>
sealed record PlayerClans(
    PlayerClanInfo?[]? Owned, PlayerClanInfo?[]? Approved, PlayerClanInfo?[]? Banned, PlayerClanInfo?[]? Denied,
    PlayerClanInfo?[]? PendingApplications, PlayerClanInfo?[]? PendingInvites);
