/*
 * Answers questions about the synced player from memory, by looking up the ids in his clan lists
 * among his memberships.
 */
using Tessary.Platform.Clans.Entities;

namespace Tessary.Platform.Clans;

/// <inheritdoc cref="IReadOnlyClansCache"/>
sealed class ClansCache : IClansCache, IReadOnlyClansCache
{
    /// <summary>
    /// Starts as a player without a PublicID, by which ClansProvider sees that no sync has
    /// succeeded yet.
    /// </summary>
    public IReadOnlyClansPlayer Player { get; set; } = new ClansPlayer();

    public List<IReadOnlyClanMembership> GetOwnedClans() => MembershipsIn(ClanType.Owned);

    public List<IReadOnlyClanMembership> GetClans() => MembershipsIn(ClanType.Approved);

    public bool IsMember(string clanPublicId) => MembershipOf(clanPublicId)?.ClanID == clanPublicId;

    /// <summary>
    /// Goes by the list of owned clans, so it needs no membership entry.
    /// </summary>
    public bool IsOwner(string clanPublicId) => IdsOf(ClanType.Owned).Contains(clanPublicId);

    public string? GetLevel(string clanPublicId) => MembershipOf(clanPublicId)?.MembershipLevel;

    /// <summary>
    /// Missing lists count as empty, and clans without an id are dropped.
    /// </summary>
    IEnumerable<string> IdsOf(ClanType type) => Player.Clans?.GetValueOrDefault(type)?.Select(clan => clan.PublicID).OfType<string>() ?? [];

    IReadOnlyClanMembership? MembershipOf(string clanPublicId) => Player.Memberships?.GetValueOrDefault(clanPublicId);

    /// <summary>A listed clan without a membership is left out.</summary>
    List<IReadOnlyClanMembership> MembershipsIn(ClanType type) => [.. IdsOf(type).Select(MembershipOf).OfType<IReadOnlyClanMembership>()];
}
