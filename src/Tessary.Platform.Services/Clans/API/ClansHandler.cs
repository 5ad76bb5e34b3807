/*
 * Sends the operations of the clans service over HTTP and hands each outcome to a success or a
 * failure callback, either of which may be null. A public method builds the request body, takes
 * the address from the route provider and ends in Send, which wraps a ServiceCall and lets
 * HandlerUtils turn failures into a ClanError. Calls about one clan first pass Accepts, directly
 * or through Change and ReadClan, so that a useless id costs no request. Initialize and LeaveClan
 * are chains of two requests, the second of which starts from a callback of the first.
 */
using System.Collections.Specialized;
using Tessary.Platform.Clans.API.Models;
using Tessary.Platform.Clans.Entities;
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;

namespace Tessary.Platform.Clans.API;

/// <inheritdoc cref="IClansHandler"/>
sealed class ClansHandler(IPlatformNetworking networkClient) : IClansHandler
{
    const string DefaultPort = "443";

    /// <summary>
    /// Shared by the checks that refuse an id before anything is sent, so this error stands for a
    /// local refusal and not for an answer of the service.
    /// </summary>
    static readonly ClanError InvalidIdentifier = new(ClanErrorType.Forbidden, "Clan has invalid identifier");

    /// <summary>
    /// The host is read once, while the handler is being built. A host that changes later reaches
    /// only handlers built after that.
    /// </summary>
    readonly IServiceRouteProvider _routes = new ServiceRouteProvider(DefaultHost, DefaultPort);

    static string DefaultHost => $"https://{PlatformServices.ClansHost}";

    public void Initialize(string gameId, string playerId, Action<Player>? success, Action<ClanError>? failure)
    {
        var body = new UpsertPlayerRequest(playerId, new Dictionary<string, string>());
        // Both outcomes of the write go on to the read, so an error in writing is dropped and the
        // caller hears only how the read went.
        Send<UpsertPlayerResponse>(_routes.UpsertPlayer(gameId, playerId), body, _ => Read(), _ => Read());

        // With heedsError, an answer that claims success but comes with an error still goes to the
        // failure callback.
        void Read() => Send<RetrievePlayerResponse>(
            _routes.RetrievePlayer(gameId, playerId), null, answer => success?.Invoke(PlayerOf(answer)), failure, heedsError: true);
    }

    public void RetrievePlayer(string gameId, string playerId, Action<Player>? success, Action<ClanError>? failure)
    {
        // By the usual rules for URLs a segment of dots is resolved away, and the request would go
        // to another address than that of a player.
        if (PathSegment.IsDots(playerId))
            failure?.Invoke(InvalidIdentifier);
        else
            Send<RetrievePlayerResponse>(_routes.RetrievePlayer(gameId, playerId), null, answer => success?.Invoke(PlayerOf(answer)), failure);
    }

    public void CreateClan(string gameId, string playerId, Clan clan, Action<Clan>? success, Action<ClanError>? failure)
    {
        // The caller's clan stays as it is. The copy supplies the id that is sent, so the id is
        // fixed before the service answers.
        var created = new Clan(clan.Name, clan.PrivacySettings, clan.Metadata, clan.Region, clan.Description) { OwnerID = playerId };
        (bool allowApplication, bool autoJoin) = ClansUtils.DecodePrivacySettings(clan.PrivacySettings);
        // Missing metadata goes out as an empty dictionary, as the request does not allow null
        // there.
        var body = new CreateClanRequest(
            created.Id, clan.Name, clan.Metadata ?? [], playerId, allowApplication, autoJoin, clan.Region, clan.Description);
        // The answer holds only a flag, so the caller gets the local copy, and only once the
        // service has confirmed it.
        Send<CreateClanResponse>(_routes.CreateClan(gameId), body, _ => success?.Invoke(created), failure);
    }

    /// <summary>
    /// The region alone decides about both fields: with UndefinedRegion, region and description
    /// both go out as null, and with any other value both go out as they are.
    /// </summary>
    public void UpdateClan(string gameId, string playerId, Clan clan, Action? success, Action<ClanError>? failure)
    {
        // A clan that was read has only stand-ins for these two, which must not replace the true ones.
        (string? region, string? description) = clan.Region == Clan.UndefinedRegion ? (null, null) : (clan.Region, clan.Description);
        (bool allowApplication, bool autoJoin) = ClansUtils.DecodePrivacySettings(clan.PrivacySettings);
        var body = new UpdateClanRequest(clan.Name, clan.Metadata ?? [], playerId, allowApplication, autoJoin, region, description);
        Change<UpdateClanResponse>(_routes.UpdateClan, gameId, clan.Id, body, success, failure);
    }

    /// <summary>
    /// If success is null, the conversion is skipped too, since the null-conditional call does not
    /// evaluate its argument.
    /// </summary>
    public void GetClanById(string gameId, string clanId, Action<Clan>? success, Action<ClanError>? failure) =>
        ReadClan(gameId, clanId, clan => success?.Invoke(ClansEncoder.ToEntity(clan)), failure);

    /// <summary>
    /// An answer without a list becomes an empty sequence, but single entries may still be null.
    /// The term is not checked here; HandlerUtils knows the words with which a missing one is
    /// refused.
    /// </summary>
    public void SearchClans(string gameId, ClanQuery query, Action<IEnumerable<Models.ClanSummary?>>? success, Action<ClanError>? failure) =>
        Send<SearchClansResponse>(
            _routes.SearchClans(gameId, query.Name), null, answer => success?.Invoke(answer.Clans ?? []), failure, new() { ["term"] = query.Name });

    public void JoinClan(
        string gameId, string playerId, string clanId, string membershipLevel, string? message, Action<bool>? success, Action<ClanError>? failure)
    {
        var body = new JoinClanRequest(membershipLevel, playerId, message);
        // Approval must be stated: both false and a missing flag reach the caller as false, which
        // is still a success of the call.
        if (Accepts(clanId, failure))
            Send<JoinClanResponse>(_routes.JoinClan(gameId, clanId), body, answer => success?.Invoke(answer.Approved == true), failure);
    }

    /// <summary>
    /// The service has one call for an owner who leaves and another for a member, so the player is
    /// read first to find out which applies. If that read fails, nothing is changed and its error
    /// goes to the caller.
    /// </summary>
    public void LeaveClan(string gameId, string playerId, string clanId, Action<bool>? success, Action<ClanError>? failure)
    {
        if (Accepts(clanId, failure))
            RetrievePlayer(gameId, playerId, Leave, failure);

        void Leave(Player player)
        {
            // The same id stands twice because the player is both the one who goes and the one who
            // asks.
            var self = new RemoveMemberRequest(playerId, playerId);
            // Missing clans, a missing list, an empty list and null entries all count as not
            // owning the clan, and lead to the removal of a plain member.
            if (player.Clans?.Owned?.Any(clan => clan?.PublicID == clanId) == true)
                Send<LeaveClanResponse>(_routes.LeaveClan(gameId, clanId), null, _ => success?.Invoke(true), failure, heedsError: true);
            else
                Send<RemoveMemberResponse>(_routes.RemoveMember(gameId, clanId), self, _ => success?.Invoke(false), failure, heedsError: true);
        }
    }

    /// <summary>
    /// The body names the member first and the requester second, the reverse of the parameters
    /// here. As both are strings, the compiler would not notice a swap.
    /// </summary>
    public void RemoveMember(string gameId, string playerId, string clanId, string userId, Action? success, Action<ClanError>? failure) =>
        Change<RemoveMemberResponse>(_routes.RemoveMember, gameId, clanId, new RemoveMemberRequest(userId, playerId), success, failure);

    public void PromoteMember(string gameId, string playerId, string clanId, string promotedPlayerId, Action? success, Action<ClanError>? failure) =>
        Change<PromoteOrDemoteMemberResponse>(
            _routes.PromoteMember, gameId, clanId, new PromoteOrDemoteMemberRequest(promotedPlayerId, playerId), success, failure);

    public void DemoteMember(string gameId, string playerId, string clanId, string demotedPlayerId, Action? success, Action<ClanError>? failure) =>
        Change<PromoteOrDemoteMemberResponse>(
            _routes.DemoteMember, gameId, clanId, new PromoteOrDemoteMemberRequest(demotedPlayerId, playerId), success, failure);

    /// <summary>
    /// The user id is that of the new owner. The body does not say who asks for the transfer.
    /// </summary>
    public void TransferOwnership(string gameId, string userId, string clanId, Action? success, Action<ClanError>? failure) =>
        Change<TransferOwnershipResponse>(_routes.TransferOwnership, gameId, clanId, new TransferOwnershipRequest(userId), success, failure);

    /// <summary>
    /// The applicant goes first into the body and the one who decides second, again the reverse of
    /// the parameters.
    /// </summary>
    public void ApproveMembership(string gameId, string requesterId, string userId, string clanId, Action? success, Action<ClanError>? failure) =>
        Change<ApproveOrDenyMembershipResponse>(
            _routes.ApproveMembership, gameId, clanId, new ApproveOrDenyMembershipRequest(userId, requesterId), success, failure);

    public void DenyMembership(string gameId, string requesterId, string userId, string clanId, Action? success, Action<ClanError>? failure) =>
        Change<ApproveOrDenyMembershipResponse>(
            _routes.DenyMembership, gameId, clanId, new ApproveOrDenyMembershipRequest(userId, requesterId), success, failure);

    /// <summary>
    /// Makes the same request as GetClanById and takes only the applications from the answer.
    /// </summary>
    public void GetClanMembershipRequests(
        string gameId, string clanId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure) =>
        ReadClan(gameId, clanId, clan => success?.Invoke(ClansEncoder.ToRequests(clan)), failure);

    /// <summary>
    /// Goes through RetrievePlayer and so shares its check of the id.
    /// </summary>
    public void GetPlayerMembershipRequests(
        string gameId, string playerId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure) =>
        RetrievePlayer(gameId, playerId, player => success?.Invoke(ClansEncoder.ToRequests(player)), failure);

    /// <summary>Whether an id can name a clan. If not, <paramref name="failure"/> has been told.</summary>
    static bool Accepts(string? clanId, Action<ClanError>? failure)
    {
        if (!string.IsNullOrEmpty(clanId) && !PathSegment.IsDots(clanId))
            return true;
        // Runs before the calling method returns, so a caller may hear of this failure while still
        // inside its own call.
        failure?.Invoke(InvalidIdentifier);
        return false;
    }

    /// <summary>
    /// Leaves out the success flag, which Send has already judged.
    /// </summary>
    static Player PlayerOf(RetrievePlayerResponse answer) =>
        new(answer.PublicID, answer.Name, answer.Metadata, answer.Clans, answer.Memberships);

    void ReadClan(string gameId, string clanId, Action<GetClanByIdResponse> success, Action<ClanError>? failure)
    {
        if (Accepts(clanId, failure))
            Send(_routes.GetClanById(gameId, clanId), null, success, failure);
    }

    /// <summary>A call about one clan whose answer only says whether it worked.</summary>
    void Change<T>(Func<string, string, ServiceRoute> route, string gameId, string clanId, object body, Action? success, Action<ClanError>? failure)
        where T : IClansResponse
    {
        // The route comes as a function so that no address is built from an id that was refused.
        if (Accepts(clanId, failure))
            Send<T>(route(gameId, clanId), body, _ => success?.Invoke(), failure);
    }

    /// <param name="heedsError">Whether a failed request outweighs a body that claims success.</param>
    void Send<T>(
        ServiceRoute route, object? body, Action<T> success, Action<ClanError>? failure, NameValueCollection? query = null, bool heedsError = false)
        where T : IClansResponse =>
        new ServiceCall<T>(networkClient, route, body)
        {
            // Success must be exactly true: missing data, a missing flag and false all count as
            // failure. An error beside a true flag matters only with heedsError; otherwise the
            // flag wins.
            Query = query,
            HasFailed = response => response.Data is not { Success: true } || (heedsError && response.Error is not null),
        }.Send(answer => answer, HandlerUtils.ConvertResponseErrorToClansError, success, failure);
}
