namespace Tessary.Platform.Clans;

/// <summary>How a player stands with a clan.</summary>
enum ClanType { Owned, Approved, Banned, Denied, PendingApplications, PendingInvites }
