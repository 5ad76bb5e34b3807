using Tessary.Platform.Clans.Entities;

namespace Tessary.Platform.Clans;

/// <summary>Clans and their memberships. Each call ends in one of its two callbacks, and acts for whoever is logged in at that moment.</summary>
public interface IClansCenter : IPlatformService
{
    /// <param name="success">Gets the clan under a new id; the one that was passed in isn't used.</param>
    void CreateClan(Clan clan, Action<Clan>? success, Action<ClanError>? failure);

    /// <summary>Only the owner should call this: the request names the caller as owner.</summary>
    void UpdateClan(Clan clan, Action? success, Action<ClanError>? failure);

    /// <param name="success">Gets the clan without its true region and description, which the service doesn't tell.</param>
    void GetClanById(string clanId, Action<Clan>? success, Action<ClanError>? failure);

    void SearchClans(ClanQuery query, Action<IEnumerable<ClanSummary>>? success, Action<ClanError>? failure);

    void JoinClan(string clanId, string membershipLevel, string? message, Action<JoinClanResult>? success, Action<ClanError>? failure);

    void LeaveClan(string clanId, Action? success, Action<ClanError>? failure);

    void PromoteMember(string clanId, string userId, Action? success, Action<ClanError>? failure);

    void DemoteMember(string clanId, string userId, Action? success, Action<ClanError>? failure);

    void RemoveMember(string clanId, string userId, Action? success, Action<ClanError>? failure);

    void ApproveMembership(string clanId, string userId, Action? success, Action<ClanError>? failure);

    void DenyMembership(string clanId, string userId, Action? success, Action<ClanError>? failure);

    void TransferOwnership(string clanId, string userId, Action? success, Action<ClanError>? failure);

    void GetClanMembershipRequests(string clanId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure);

    /// <param name="success">Gets the approved ones only.</param>
    void GetPlayerMemberships(string playerId, Action<IEnumerable<ClanMembership>>? success, Action<ClanError>? failure);

    void GetPlayerMembershipRequests(string playerId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure);
}
