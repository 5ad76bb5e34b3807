/*
 * Sets out the clan operations as calls that return nothing: the outcome comes through the success
 * or failure callback. Each call names its game, and the acting player too where one is involved,
 * so no current player is implied. Apart from Initialize, callers may pass null for either
 * callback when the outcome doesn't matter to them.
 */
using Tessary.Platform.Clans.Entities;

namespace Tessary.Platform.Clans;

/// <summary>The clan operations with all ids spelled out. Those that change something are reported to analytics, however they end.</summary>
interface IClansProvider
{
    /// <summary>
    /// Both callbacks are required here, unlike below, since the player is handed over only through
    /// success.
    /// </summary>
    void Initialize(string gameId, string playerId, Action<IReadOnlyClansPlayer> success, Action<ClanError> failure);

    void RetrievePlayerMemberships(string gameId, string playerId, Action<IEnumerable<ClanMembership>>? success, Action<ClanError>? failure);

    void CreateClan(string gameId, string playerId, Clan clan, Action<Clan>? success, Action<ClanError>? failure);

    void UpdateClan(string gameId, string playerId, Clan clan, Action? success, Action<ClanError>? failure);

    void GetClanById(string gameId, string clanId, Action<Clan>? success, Action<ClanError>? failure);

    void SearchClans(string gameId, ClanQuery query, Action<IEnumerable<ClanSummary>>? success, Action<ClanError>? failure);

    /// <summary>
    /// Success doesn't yet mean membership: with PendingApproval the application still waits for
    /// ApproveMembership or DenyMembership.
    /// </summary>
    void JoinClan(string gameId, string playerId, string clanId, string membershipLevel, string? message,
        Action<JoinClanResult>? success, Action<ClanError>? failure);

    void LeaveClan(string gameId, string playerId, string clanId, Action? success, Action<ClanError>? failure);

    void RemoveMember(string gameId, string playerId, string clanId, string userId, Action? success, Action<ClanError>? failure);

    void DemoteMember(string gameId, string playerId, string clanId, string demotedPlayerId, Action? success, Action<ClanError>? failure);

    void PromoteMember(string gameId, string playerId, string clanId, string promotedPlayerId, Action? success, Action<ClanError>? failure);

    /// <summary>
    /// From here on userId comes before clanId, whereas RemoveMember takes clanId first. All are
    /// strings, so the compiler won't notice a swap.
    /// </summary>
    void TransferOwnership(string gameId, string requesterId, string userId, string clanId, Action? success, Action<ClanError>? failure);

    void ApproveMembership(string gameId, string requesterId, string userId, string clanId, Action? success, Action<ClanError>? failure);

    void DenyMembership(string gameId, string requesterId, string userId, string clanId, Action? success, Action<ClanError>? failure);

    void GetClanMembershipRequests(string gameId, string clanId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure);

    void GetPlayerMembershipRequests(string gameId, string playerId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure);
}
