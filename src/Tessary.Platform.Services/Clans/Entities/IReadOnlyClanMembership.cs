namespace Tessary.Platform.Clans.Entities;

/// <summary>A player's place in a clan.</summary>
public interface IReadOnlyClanMembership
{
    string? ClanID { get; }
    string? ClanName { get; }
    int ClanMemberCount { get; }
    IReadOnlyDictionary<string, string> ClanMetadata { get; }
    string? MembershipLevel { get; }
}
