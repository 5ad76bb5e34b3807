/*
 * Hands out leaderboard objects that share one client and one cache. Fetch returns a finished task
 * even before the login, as it is the client that awaits IsAuthenticated ahead of each request.
 * The constructor completes that task at once if the player is already logged in, and otherwise
 * leaves it to the OnAuthenticated event.
 */
using Tessary.Persistency;
using Tessary.Platform.Account;
using Tessary.Platform.Networking;
using Tessary.Platform.Telemetry;

namespace Tessary.Platform.Leaderboards;

/// <summary>Owns the client and the cache of all leaderboards, and holds their requests back until the player is logged in.</summary>
sealed class LeaderboardsService : ILeaderboardsServiceInternal
{
    readonly TaskCompletionSource<bool> _authenticated = new();
    readonly ILumeqApi _api;
    readonly ILumeqCache _cache;

    public LeaderboardsService(
        IPlatformAccountManagerInternal accountManager, IPlatformNetworking networking, IFilePersistency persistency, IPlatformTelemetry telemetry)
    {
        if (accountManager.AuthenticationStatus == AuthenticationStatus.Authenticated)
            EnableCalls();
        else
            accountManager.OnAuthenticated += EnableCalls;
        _api = new LumeqApi(networking, IsAuthenticated);
        _cache = new LumeqCache(persistency, telemetry);
    }

    public Task<bool> IsAuthenticated => _authenticated.Task;

    public Task<ILeaderboard> Fetch(string leaderboardId) => Task.FromResult<ILeaderboard>(new Leaderboard<object>(leaderboardId, _api, _cache));

    public Task<ILeaderboard<T>> Fetch<T>(string leaderboardId) where T : struct =>
        Task.FromResult<ILeaderboard<T>>(new Leaderboard<T>(leaderboardId, _api, _cache));

    /// <summary>
    /// Should the event come again, TrySetResult ignores it, where SetResult would throw.
    /// </summary>
    void EnableCalls() => _authenticated.TrySetResult(true);
}
