namespace Tessary.Platform.Clans.Entities;

/// <inheritdoc cref="IReadOnlyClanMembershipRequest"/>
public record struct ClanMembershipRequest(string? ClanID, string? Message, string? MemberID, string? MemberName) : IReadOnlyClanMembershipRequest;
