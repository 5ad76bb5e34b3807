/*
 * Puts together the method and address of each call from the host, the port, the game and a path.
 * Ids pass through PathSegment.Of on their way into the address, while the fixed parts are added
 * as they stand. Joining clan c of game g, for example, gives a POST to
 * host:port/games/g/clans/c/memberships/application.
 */
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;

namespace Tessary.Platform.Clans.API;

/// <inheritdoc cref="IServiceRouteProvider"/>
sealed class ServiceRouteProvider(string host, string port) : IServiceRouteProvider
{
    public string Host => host;
    public string Port => port;

    public ServiceRoute RetrievePlayer(string gameId, string playerId) => Route(HTTPMethod.Get, gameId, $"/players/{PathSegment.Of(playerId)}");

    /// <summary>
    /// Has the same address as RetrievePlayer; only the method tells writing from reading.
    /// </summary>
    public ServiceRoute UpsertPlayer(string gameId, string playerId) => Route(HTTPMethod.Put, gameId, $"/players/{PathSegment.Of(playerId)}");

    public ServiceRoute CreateClan(string gameId) => Route(HTTPMethod.Post, gameId, "/clans");

    public ServiceRoute UpdateClan(string gameId, string clanId) => Route(HTTPMethod.Put, gameId, PathOf(clanId));

    public ServiceRoute GetClanById(string gameId, string clanId) => Route(HTTPMethod.Get, gameId, PathOf(clanId));

    public ServiceRoute SearchClans(string gameId, string? term) => Route(HTTPMethod.Get, gameId, "/clans/search");

    public ServiceRoute JoinClan(string gameId, string clanId) => Post(gameId, clanId, "/memberships/application");

    public ServiceRoute LeaveClan(string gameId, string clanId) => Post(gameId, clanId, "/leave");

    /// <summary>
    /// The address names only the clan. Who is to be removed stands in the body, hence a POST to an
    /// action.
    /// </summary>
    public ServiceRoute RemoveMember(string gameId, string clanId) => Post(gameId, clanId, "/memberships/delete");

    public ServiceRoute PromoteMember(string gameId, string clanId) => Post(gameId, clanId, "/memberships/promote");

    public ServiceRoute DemoteMember(string gameId, string clanId) => Post(gameId, clanId, "/memberships/demote");

    public ServiceRoute TransferOwnership(string gameId, string clanId) => Post(gameId, clanId, "/transfer-ownership");

    public ServiceRoute ApproveMembership(string gameId, string clanId) => Post(gameId, clanId, "/memberships/application/approve");

    public ServiceRoute DenyMembership(string gameId, string clanId) => Post(gameId, clanId, "/memberships/application/deny");

    static string PathOf(string clanId) => $"/clans/{PathSegment.Of(clanId)}";

    /// <summary>
    /// The action must begin with a slash, since none is put in between.
    /// </summary>
    ServiceRoute Post(string gameId, string clanId, string action) => Route(HTTPMethod.Post, gameId, PathOf(clanId) + action);

    /// <summary>
    /// Treats only the game id. The path must begin with a slash and have its own ids already
    /// passed through PathSegment.Of.
    /// </summary>
    ServiceRoute Route(HTTPMethod method, string gameId, string path) => new(method, $"{Host}:{Port}/games/{PathSegment.Of(gameId)}{path}");
}
