/*
 * Converts the models of the clans service into entities, field by field. Every list goes through
 * Map, which does the skipping of nulls, and both privacy flags go through PrivacyOf. The
 * conversions of a player and of a clan build on the smaller ones for memberships, rosters and
 * clan infos. Nothing is kept between calls.
 */
using System.Globalization;
using Tessary.Platform.Clans.API.Models;
using Tessary.Platform.Clans.Entities;

namespace Tessary.Platform.Clans.API;

/// <summary>Turns what the service sends into what the game gets. A missing list or map counts as empty, and a null in a list is skipped.</summary>
static class ClansEncoder
{
    /// <summary>
    /// All six clan types get an entry, if only an empty list. Memberships are keyed by clan id, so
    /// those without one are dropped, and of several for one clan the first stays; ToDictionary
    /// would throw on either.
    /// </summary>
    public static ClansPlayer ToEntity(Player player) => new()
    {
        PublicID = player.PublicID,
        Name = player.Name,
        Metadata = player.Metadata ?? [],
        Clans = new Dictionary<ClanType, IEnumerable<IReadOnlyPlayerClanInfo>>
        {
            [ClanType.Approved] = CreatePlayerClanInfoList(player.Clans?.Approved),
            [ClanType.Owned] = CreatePlayerClanInfoList(player.Clans?.Owned),
            [ClanType.Banned] = CreatePlayerClanInfoList(player.Clans?.Banned),
            [ClanType.Denied] = CreatePlayerClanInfoList(player.Clans?.Denied),
            [ClanType.PendingApplications] = CreatePlayerClanInfoList(player.Clans?.PendingApplications),
            [ClanType.PendingInvites] = CreatePlayerClanInfoList(player.Clans?.PendingInvites),
        },
        Memberships = ToEntity(player.Memberships)
            .Where(membership => membership.ClanID is not null)
            .DistinctBy(membership => membership.ClanID)
            .ToDictionary(membership => membership.ClanID!, IReadOnlyClanMembership (membership) => membership),
    };

    /// <summary>
    /// A membership without a clan is kept here, with null for id and name and a count of 0.
    /// Callers that need the id must filter, as the conversion of a player does.
    /// </summary>
    public static List<ClanMembership> ToEntity(IEnumerable<Membership?>? memberships) => Map(memberships, each =>
        new ClanMembership(each.Clan?.PublicID, each.Clan?.Name, each.Clan?.MembershipCount ?? 0, each.Clan?.Metadata ?? [], each.Level));

    /// <summary>
    /// Missing ids and names become empty texts, and the region is set to undefined.
    /// </summary>
    public static Clan ToEntity(GetClanByIdResponse clan) =>
        new(clan.PublicID ?? "", clan.Name ?? "", PrivacyOf(clan.AllowApplication, clan.AutoJoin), new(clan.Metadata ?? []), Clan.UndefinedRegion, "")
        {
            OwnerID = clan.Owner?.PublicID ?? "",
            OwnerName = clan.Owner?.Name ?? "",
            MembershipCount = clan.MembershipCount ?? 0,
            Roster = [.. ToClanMemberEntity(clan.Roster)],
        };

    public static List<Entities.ClanSummary> ToClanSummaryEntity(IEnumerable<Models.ClanSummary?>? clanSummaries) => Map(clanSummaries, clan =>
        new Entities.ClanSummary(
            clan.PublicID, clan.Name, clan.MembershipCount ?? 0, "", "", PrivacyOf(clan.AllowApplication, clan.AutoJoin), clan.Metadata ?? []));

    /// <summary>
    /// The level arrives as text: "12" gives 12, while null or "abc" gives 0.
    /// </summary>
    public static List<ClanMember> ToClanMemberEntity(IEnumerable<RosterMembership?>? rosterMemberships) => Map(rosterMemberships, entry =>
        new ClanMember(int.TryParse(entry.Level, CultureInfo.InvariantCulture, out int level) ? level : 0,
            entry.PublicID, entry.Name, entry.Player?.Approver?.PublicID, entry.Player?.Approver?.Name));

    public static List<IReadOnlyPlayerClanInfo> CreatePlayerClanInfoList(IEnumerable<Models.PlayerClanInfo?>? clans) =>
        Map(clans, IReadOnlyPlayerClanInfo (clan) => new Entities.PlayerClanInfo(clan.Name, clan.PublicID));

    public static List<ClanMembershipRequest> ToRequests(GetClanByIdResponse clan) => Map(clan.Memberships?.PendingApplications, entry =>
        new ClanMembershipRequest(entry.PublicID, entry.Message, entry.Player?.PublicID, entry.Player?.Name));

    /// <summary>
    /// A player's memberships count as requests while none of the three flags is true; a missing
    /// flag is the same as false. The first argument is the clan's id here, but the entry's own id
    /// in the overload for a clan.
    /// </summary>
    public static List<ClanMembershipRequest> ToRequests(Player player) => Map(
        player.Memberships?.Where(each => each is { Approved: not true, Denied: not true, Banned: not true }),
        each => new ClanMembershipRequest(each.Clan?.PublicID, each.Message, player.PublicID, player.Name));

    /// <summary>
    /// A missing flag counts as false.
    /// </summary>
    static PrivacySettings PrivacyOf(bool? allowApplication, bool? autoJoin) =>
        ClansUtils.EncodeIntoPrivacySettings(new(allowApplication == true, autoJoin == true));

    /// <summary>
    /// OfType drops the nulls, so convert never gets one. The result is a new list, filled before
    /// this returns.
    /// </summary>
    static List<TEntity> Map<TModel, TEntity>(IEnumerable<TModel?>? models, Func<TModel, TEntity> convert) where TModel : class =>
        [.. models?.OfType<TModel>().Select(convert) ?? []];
}
