/*
 * Passes the game's clan calls on to a ClansProvider, adding the tenant id and, where the caller
 * matters, the account id. Initialize must come first: it builds the cache, the handler, the
 * analytics and the provider, then lets the provider sync the player. Each later call goes through
 * ProviderOr, which either yields the provider or reports NotInitialized. Answers come back
 * through the success and failure callbacks, not as return values.
 */
using Tessary.Platform.Analytics;
using Tessary.Platform.Clans.Analytics;
using Tessary.Platform.Clans.API;
using Tessary.Platform.Clans.Entities;
using Tessary.Platform.Logging;
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Clans;

/// <summary>The clans as the game sees them. It fills in who asks, and for which game.</summary>
sealed class ClansCenter(IPlatformThreading threading, IPlatformIdentification identification, IPlatformLogger logger) : IClansCenter, IClansInternal
{
    readonly StartOnce _start = new("Clans", logger);
    /// <summary>
    /// Set before the service has answered and kept when the start fails, so from then on calls
    /// reach the service whatever IsInitialized says.
    /// </summary>
    IClansProvider? _clansProvider;

    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => _start.IsStarted;

    /// <summary>Absent until the first start.</summary>
    public IReadOnlyClansCache? ClansCache { get; private set; }

    /// <summary>
    /// Both ids are read anew at each call rather than stored at the start, so a call carries the
    /// login of its own moment.
    /// </summary>
    string GameId => identification.TenantId;
    string AccountId => identification.Player.AccountId;

    /// <summary>
    /// The identification parameter hides the constructor's one of the same name: the sync uses the
    /// parameter, while GameId and AccountId use the constructor's.
    /// </summary>
    public void Initialize(ClansOptions clansOptions, IAnalytics? analytics, IPlatformIdentification identification, IPlatformNetworking networking)
    {
        // A start that is refused here ends silently, without a call to Initialized.
        if (!_start.TryBegin())
            return;
        // The cache is visible to the game at once, but holds an empty player until the sync
        // succeeds.
        var cache = new ClansCache();
        ClansCache = cache;
        _clansProvider = new ClansProvider(new ClansHandler(networking), cache, logger, new AnalyticsHandler(analytics, threading));
        // The player handed to the success callback is ignored, because the provider has already
        // put him into the cache.
        _clansProvider.Initialize(identification.TenantId, identification.Player.AccountId, _ =>
        {
            // The start is marked before the game is told, so that code in the callback already
            // meets the new state.
            _start.Succeed();
            clansOptions.Initialized?.Invoke(this, null);
        }, error =>
        {
            _start.Fail("the clans service could not create/retrieve player", error);
            clansOptions.Initialized?.Invoke(null, error);
        });
    }

    /// <summary>
    /// If there is no provider, the ?. also skips the arguments, so the ids aren't read before the
    /// start.
    /// </summary>
    public void CreateClan(Clan clan, Action<Clan>? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.CreateClan(GameId, AccountId, clan, success, failure);

    public void UpdateClan(Clan clan, Action? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.UpdateClan(GameId, AccountId, clan, success, failure);

    public void GetClanById(string clanId, Action<Clan>? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.GetClanById(GameId, clanId, success, failure);

    public void SearchClans(ClanQuery query, Action<IEnumerable<ClanSummary>>? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.SearchClans(GameId, query, success, failure);

    public void JoinClan(string clanId, string membershipLevel, string? message, Action<JoinClanResult>? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.JoinClan(GameId, AccountId, clanId, membershipLevel, message, success, failure);

    public void LeaveClan(string clanId, Action? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.LeaveClan(GameId, AccountId, clanId, success, failure);

    public void PromoteMember(string clanId, string userId, Action? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.PromoteMember(GameId, AccountId, clanId, userId, success, failure);

    public void DemoteMember(string clanId, string userId, Action? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.DemoteMember(GameId, AccountId, clanId, userId, success, failure);

    public void RemoveMember(string clanId, string userId, Action? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.RemoveMember(GameId, AccountId, clanId, userId, success, failure);

    /// <summary>
    /// The provider takes userId before clanId here, as it does for denying and for transferring,
    /// but after it for promoting, demoting and removing. All are strings, so the compiler wouldn't
    /// notice a swap.
    /// </summary>
    public void ApproveMembership(string clanId, string userId, Action? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.ApproveMembership(GameId, AccountId, userId, clanId, success, failure);

    public void DenyMembership(string clanId, string userId, Action? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.DenyMembership(GameId, AccountId, userId, clanId, success, failure);

    public void TransferOwnership(string clanId, string userId, Action? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.TransferOwnership(GameId, AccountId, userId, clanId, success, failure);

    public void GetClanMembershipRequests(string clanId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.GetClanMembershipRequests(GameId, clanId, success, failure);

    /// <summary>
    /// The player is the caller's choice and needn't be the one logged in. The answer comes from
    /// the service, not from ClansCache.
    /// </summary>
    public void GetPlayerMemberships(string playerId, Action<IEnumerable<ClanMembership>>? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.RetrievePlayerMemberships(GameId, playerId, success, failure);

    public void GetPlayerMembershipRequests(string playerId, Action<IEnumerable<ClanMembershipRequest>>? success, Action<ClanError>? failure) =>
        ProviderOr(failure)?.GetPlayerMembershipRequests(GameId, playerId, success, failure);

    /// <summary>Before the first start there is none, and <paramref name="failure"/> is told so.</summary>
    IClansProvider? ProviderOr(Action<ClanError>? failure)
    {
        // The error goes out here, and the null result then makes the caller's ?. skip the
        // request, so failure is told just once.
        if (_clansProvider is null)
            failure?.Invoke(new(ClanErrorType.NotInitialized, "Clans service has not been initialized yet"));
        return _clansProvider;
    }
}
