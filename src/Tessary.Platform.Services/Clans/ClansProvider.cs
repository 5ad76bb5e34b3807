/*
 * Stands between ClansCenter and the handler that talks to the service, and adds analytics,
 * caching and conversion. Operations that change a clan wrap their callbacks, mostly with
 * Succeeding and Failing, so that analytics hears the outcome before the game does. Reads report
 * nothing and hand their failure callback straight to the handler. Initialize syncs the player and
 * is the one place here that writes the cache; later operations leave the cached player as he is.
 */
using Tessary.Platform.Clans.Analytics;
using Tessary.Platform.Clans.API;
using Tessary.Platform.Clans.Entities;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Clans;

/// <inheritdoc cref="IClansProvider"/>
sealed class ClansProvider(IClansHandler handler, IClansCache cache, IPlatformLogger logger, IAnalyticsHandler analytics) : IClansProvider
{
    /// <summary>
    /// Put before the service's own reason when the sync fails; the error's type stays as it was.
    /// </summary>
    const string StartFailed =
        "failed initializing clans from backend service. Please, check your internet connection, required for initializing Clans";

    public IPlatformLogger Logger => logger;

    public void Initialize(string gameId, string playerId, Action<IReadOnlyClansPlayer> success, Action<ClanError> failure)
    {
        // A PublicID means that an earlier sync succeeded, so the cached player is the answer,
        // with neither a request nor a report.
        if (cache.Player.PublicID is not null)
        {
            success(cache.Player);
            return;
        }
        handler.Initialize(gameId, playerId, model =>
        {
            ClansPlayer player = ClansEncoder.ToEntity(model);
            // Both lists must be present, even if empty, or the lookup throws. With A and B
            // approved and B and C owned, the result is A, B, C. It is made a list because it is
            // read twice below.
            var clans = player.Clans![ClanType.Approved].Concat(player.Clans[ClanType.Owned]).DistinctBy(clan => clan.PublicID).ToList();
            // Ids and names come from the same list in the same order, which keeps the two arrays
            // aligned.
            analytics.PlayerSyncSucceeded(gameId, playerId, [.. clans.Select(clan => clan.PublicID)], [.. clans.Select(clan => clan.Name)]);
            // The player is stored before success runs, so the callback can already read him from
            // the cache. On failure the cache stays untouched, and analytics gets the plain
            // reason, without the StartFailed text that the game sees.
            success(cache.Player = player);
        }, Failing(
            reason => analytics.PlayerSyncFailed(gameId, playerId, reason),
            error => failure(error with { Reason = $"{StartFailed}: {error.Reason}" })));
    }

    /// <summary>
    /// Keeps a membership only if Approved is true and neither Banned nor Denied is; a flag that is
    /// null doesn't exclude it there, but a null Approved does. If the service sends no
    /// memberships, the encoder is handed null.
    /// </summary>
    public void RetrievePlayerMemberships(string gameId, string playerId, Action<IEnumerable<ClanMembership>>? success, Action<ClanError>? failure) =>
        handler.RetrievePlayer(gameId, playerId, player => success?.Invoke(
            ClansEncoder.ToEntity(player.Memberships?.Where(each => each is { Approved: true, Banned: not true, Denied: not true }))), failure);

    /// <summary>
    /// Success reports the clan as the service returned it, with its id and owner. Failure has no
    /// such clan, so it reports the name and privacy asked for, and the asking player as owner.
    /// </summary>
    public void CreateClan(string gameId, string playerId, Clan clan, Action<Clan>? success, Action<ClanError>? failure) =>
        handler.CreateClan(gameId, playerId, clan, created =>
        {
            analytics.CreateClanSucceeded(gameId, created.Id, created.Name, created.OwnerID, $"{created.PrivacySettings}");
            success?.Invoke(created);
        }, Failing(reason => analytics.CreateClanFailed(gameId, playerId, clan.Name, $"{clan.PrivacySettings}", reason), failure));

    /// <summary>
    /// Both reports describe the clan as it was passed in, because the success callback brings
    /// nothing back. Its OwnerID is thus whatever the caller's clan held.
    /// </summary>
    public void UpdateClan(string gameId, string playerId, Clan clan, Action? success, Action<ClanError>? failure) =>
        handler.UpdateClan(gameId, playerId, clan,
            Succeeding(() => analytics.UpdateClanSucceeded(gameId, clan.Id, clan.Name, clan.OwnerID, $"{clan.PrivacySettings}"), success),
            Failing(reason => analytics.UpdateClanFailed(gameId, clan.Id, clan.Name, clan.OwnerID, $"{clan.PrivacySettings}", reason), failure));

    public void GetClanById(string gameId, string clanId, Action<Clan>? success, Action<ClanError>? failure) =>
        handler.GetClanById(gameId, clanId, success, failure);

    /// <summary>
    /// The conversion is an argument of the ?. call, so it is skipped when nobody listens.
    /// </summary>
    public void SearchClans(string gameId, ClanQuery query, Action<IEnumerable<ClanSummary>>? success, Action<ClanError>? failure) =>
        handler.SearchClans(gameId, query, clans => success?.Invoke(ClansEncoder.ToClanSummaryEntity(clans)), failure);

    /// <summary>
    /// A join has two good outcomes: true from the handler means that the player is in, false that
    /// his request waits for approval. Analytics gets the same report for both.
    /// </summary>
    public void JoinClan(string gameId, string playerId, string clanId, string membershipLevel, string? message,
        Action<JoinClanResult>? success, Action<ClanError>? failure) =>
        handler.JoinClan(gameId, playerId, clanId, membershipLevel, message, isApproved =>
        {
            analytics.RequestMembershipSucceeded(gameId, clanId, null, playerId, membershipLevel, message);
            success?.Invoke(isApproved ? JoinClanResult.Approved : JoinClanResult.PendingApproval);
        }, Failing(reason => analytics.RequestMembershipFailed(gameId, clanId, null, playerId, membershipLevel, message, reason), failure));

    /// <summary>
    /// When an owner leaves, two reports go out: one for the leaving, one for the transfer of
    /// ownership. The new owner is null, as the handler says only that the player was the owner.
    /// </summary>
    public void LeaveClan(string gameId, string playerId, string clanId, Action? success, Action<ClanError>? failure) =>
        handler.LeaveClan(gameId, playerId, clanId, wasOwner =>
        {
            analytics.LeaveClanSucceeded(gameId, clanId, null, playerId);
            if (wasOwner)
                analytics.TransferClanOwnershipSucceeded(gameId, clanId, null, currentOwnerId: null, previousOwnerId: playerId);
            success?.Invoke();
        }, Failing(reason => analytics.LeaveClanFailed(gameId, clanId, null, playerId, reason), failure));

    /// <summary>
    /// The handler takes the requester before the member concerned, but analytics takes the member
    /// first. Promoting and demoting follow the same order.
    /// </summary>
    public void RemoveMember(string gameId, string playerId, string clanId, string userId, Action? success, Action<ClanError>? failure) =>
        handler.RemoveMember(gameId, playerId, clanId, userId,
            Succeeding(() => analytics.RemoveMemberSucceeded(gameId, clanId, null, userId, playerId), success),
            Failing(reason => analytics.RemoveMemberFailed(gameId, clanId, null, userId, playerId, reason), failure));

    /// <summary>
    /// The levels before and after are reported as null, since the handler's callback doesn't bring
    /// them.
    /// </summary>
    public void DemoteMember(string gameId, string playerId, string clanId, string demotedPlayerId, Action? success, Action<ClanError>? failure) =>
        handler.DemoteMember(gameId, playerId, clanId, demotedPlayerId,
            Succeeding(() => analytics.DemoteMemberSucceeded(gameId, clanId, null, demotedPlayerId, playerId, null, null), success),
            Failing(reason => analytics.DemoteMemberFailed(gameId, clanId, null, demotedPlayerId, playerId, null, null, reason), failure));

    public void PromoteMember(string gameId, string playerId, string clanId, string promotedPlayerId, Action? success, Action<ClanError>? failure) =>
        handler.PromoteMember(gameId, playerId, clanId, promotedPlayerId,
            Succeeding(() => analytics.PromoteMemberSucceeded(gameId, clanId, null, promotedPlayerId, playerId, null, null), success),
            Failing(reason => analytics.PromoteMemberFailed(gameId, clanId, null, promotedPlayerId, playerId, null, null, reason), failure));

    /// <summary>
    /// The handler gets only the new owner and the clan; requesterId serves the reports, as the
    /// previous owner.
    /// </summary>
    public void TransferOwnership(string gameId, string requesterId, string userId, string clanId, Action? success, Action<ClanError>? failure) =>
        handler.TransferOwnership(gameId, userId, clanId,
            Succeeding(() => analytics.TransferClanOwnershipSucceeded(gameId, clanId, null, userId, requesterId), success),
            Failing(reason => analytics.TransferClanOwnershipFailed(gameId, clanId, null, userId, requesterId, reason), failure));

    public void ApproveMembership(string gameId, string requesterId, string userId, string clanId, Action? success, Action<ClanError>? failure) =>
        handler.ApproveMembership(gameId, requesterId, userId, clanId,
            Succeeding(() => analytics.ApproveMembershipSucceeded(gameId, clanId, null, userId, requesterId), success),
            Failing(reason => analytics.ApproveMembershipFailed(gameId, clanId, null, userId, requesterId, reason), failure));

    public void DenyMembership(string gameId, string requesterId, string userId, string clanId, Action? success, Action<ClanError>? failure) =>
        handler.DenyMembership(gameId, requesterId, userId, clanId,
            Succeeding(() => analytics.DenyMembershipSucceeded(gameId, clanId, null, userId, requesterId), success),
            Failing(reason => analytics.DenyMembershipFailed(gameId, clanId, null, userId, requesterId, reason), failure));

    /// <summary>
    /// A plain read: the handler already delivers the entities, so nothing is converted here.
    /// </summary>
    public void GetClanMembershipRequests(
        string gameId, string clanId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure) =>
        handler.GetClanMembershipRequests(gameId, clanId, success, failure);

    public void GetPlayerMembershipRequests(
        string gameId, string playerId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure) =>
        handler.GetPlayerMembershipRequests(gameId, playerId, success, failure);

    /// <summary>
    /// Adding delegates runs them in order, the report first. A null success leaves the report
    /// alone, so the result is never null.
    /// </summary>
    static Action Succeeding(Action report, Action? success) => report + success;

    /// <summary>
    /// Returns a callback that reports first and then passes the error on, if anyone listens.
    /// </summary>
    static Action<ClanError> Failing(Action<string> report, Action<ClanError>? failure) => error =>
    {
        // Uses ClanError.ToString, so Forbidden with the reason "not owner" becomes "Error
        // Forbidden: not owner".
        report($"Error {error}");
        failure?.Invoke(error);
    };
}
