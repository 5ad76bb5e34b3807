namespace Tessary.Platform.Clans.Entities;

/// <inheritdoc cref="IReadOnlyClanMembership"/>
public record struct ClanMembership(
    string? ClanID, string? ClanName, int ClanMemberCount, IReadOnlyDictionary<string, string> ClanMetadata, string? MembershipLevel)
    : IReadOnlyClanMembership;
