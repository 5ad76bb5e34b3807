using Tessary.Platform.Shared;

namespace Tessary.Platform.Clans.API;

/// <summary>The method and address of each call of the clans service.</summary>
interface IServiceRouteProvider
{
    string Host { get; }
    string Port { get; }

    ServiceRoute RetrievePlayer(string gameId, string playerId);

    ServiceRoute UpsertPlayer(string gameId, string playerId);

    ServiceRoute CreateClan(string gameId);

    ServiceRoute UpdateClan(string gameId, string clanId);

    ServiceRoute GetClanById(string gameId, string clanId);

    /// <param name="term">Is no part of the address: it travels in the query.</param>
    ServiceRoute SearchClans(string gameId, string? term);

    ServiceRoute JoinClan(string gameId, string clanId);

    ServiceRoute LeaveClan(string gameId, string clanId);

    ServiceRoute RemoveMember(string gameId, string clanId);

    ServiceRoute PromoteMember(string gameId, string clanId);

    ServiceRoute DemoteMember(string gameId, string clanId);

    ServiceRoute TransferOwnership(string gameId, string clanId);

    ServiceRoute ApproveMembership(string gameId, string clanId);

    ServiceRoute DenyMembership(string gameId, string clanId);
}
