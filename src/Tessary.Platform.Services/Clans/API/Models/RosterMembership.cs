namespace Tessary.Platform.Clans.API.Models;

/// <summary>A member or an applicant in a clan's lists.</summary>
sealed record RosterMembership(string? Level, string? Message, string? Name, string? PublicID, RosterMembershipPlayer? Player);
