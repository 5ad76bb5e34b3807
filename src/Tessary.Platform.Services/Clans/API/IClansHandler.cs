using Tessary.Platform.Clans.API.Models;
using Tessary.Platform.Clans.Entities;

namespace Tessary.Platform.Clans.API;

/// <summary>The calls of the clans service. It keeps nothing between them.</summary>
interface IClansHandler
{
    /// <summary>Writes the player, with his id as name and without metadata, and then reads him. Only the reading counts.</summary>
    void Initialize(string gameId, string playerId, Action<Player>? success, Action<ClanError>? failure);

    void RetrievePlayer(string gameId, string playerId, Action<Player>? success, Action<ClanError>? failure);

    void CreateClan(string gameId, string playerId, Clan clan, Action<Clan>? success, Action<ClanError>? failure);

    void UpdateClan(string gameId, string playerId, Clan clan, Action? success, Action<ClanError>? failure);

    void GetClanById(string gameId, string clanId, Action<Clan>? success, Action<ClanError>? failure);

    void SearchClans(string gameId, ClanQuery query, Action<IEnumerable<Models.ClanSummary?>>? success, Action<ClanError>? failure);

    /// <param name="success">Hears whether the application was approved at once.</param>
    void JoinClan(
        string gameId, string playerId, string clanId, string membershipLevel, string? message, Action<bool>? success, Action<ClanError>? failure);

    /// <param name="success">Hears whether the player has left as the owner.</param>
    void LeaveClan(string gameId, string playerId, string clanId, Action<bool>? success, Action<ClanError>? failure);

    void RemoveMember(string gameId, string playerId, string clanId, string userId, Action? success, Action<ClanError>? failure);

    void PromoteMember(string gameId, string playerId, string clanId, string promotedPlayerId, Action? success, Action<ClanError>? failure);

    void DemoteMember(string gameId, string playerId, string clanId, string demotedPlayerId, Action? success, Action<ClanError>? failure);

    void TransferOwnership(string gameId, string userId, string clanId, Action? success, Action<ClanError>? failure);

    void ApproveMembership(string gameId, string requesterId, string userId, string clanId, Action? success, Action<ClanError>? failure);

    void DenyMembership(string gameId, string requesterId, string userId, string clanId, Action? success, Action<ClanError>? failure);

    void GetClanMembershipRequests(string gameId, string clanId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure);

    void GetPlayerMembershipRequests(string gameId, string playerId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure);
}
