namespace Tessary.Platform.Clans.Entities;

/// <summary>A clan that a search has found. The service tells neither its region nor its description, so both are empty.</summary>
public interface IReadOnlyClanSummary
{
    string? ClanID { get; }
    string? ClanName { get; }
    int MembershipCount { get; }
    string Region { get; }
    string Description { get; }
    PrivacySettings PrivacySettings { get; }
    IReadOnlyDictionary<string, string> Metadata { get; }
}
