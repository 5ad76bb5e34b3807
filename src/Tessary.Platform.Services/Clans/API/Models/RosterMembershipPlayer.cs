namespace Tessary.Platform.Clans.API.Models;

/// <summary>The player of an entry in a clan's lists.</summary>
sealed record RosterMembershipPlayer(string? Name, string? PublicID, RosterMembershipApprover? Approver);
