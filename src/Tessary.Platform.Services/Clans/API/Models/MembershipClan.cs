namespace Tessary.Platform.Clans.API.Models;

/// <summary>The clan of a membership.</summary>
sealed record MembershipClan(Dictionary<string, string>? Metadata, string? Name, string? PublicID, int? MembershipCount);
