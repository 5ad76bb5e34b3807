namespace Tessary.Platform.Clans.API.Models;

/// <summary>Who let a member in.</summary>
sealed record RosterMembershipApprover(string? Name, string? PublicID);
