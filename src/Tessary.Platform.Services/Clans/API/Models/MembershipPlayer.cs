namespace Tessary.Platform.Clans.API.Models;

/// <summary>Somebody who had a hand in a membership.</summary>
sealed record MembershipPlayer(Dictionary<string, string>? Metadata, string? Name, string? PublicID);
