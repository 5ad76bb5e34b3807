namespace Tessary.Platform.Clans.Entities;

/// <inheritdoc cref="IReadOnlyClanSummary"/>
public record struct ClanSummary(
    string? ClanID, string? ClanName, int MembershipCount, string Region, string Description, PrivacySettings PrivacySettings,
    IReadOnlyDictionary<string, string> Metadata) : IReadOnlyClanSummary;
