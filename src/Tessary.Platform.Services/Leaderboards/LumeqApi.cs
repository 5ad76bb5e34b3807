/*
 * Turns each leaderboard query into one GET request. The public methods only choose path and
 * query, and all end in GetRequest, which checks the path, waits for the login, bridges the
 * networking callback to a task and passes the response to HandlePlatformNetworkResponse. There
 * the status code decides between the data and an exception that is returned, not thrown.
 */
using System.Collections.Specialized;
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;

namespace Tessary.Platform.Leaderboards;

/// <summary>The client of the leaderboard service. Its requests wait for the login, and every failure comes back as a result.</summary>
sealed class LumeqApi(IPlatformNetworking networking, Task<bool> isAuthenticated) : ILumeqApi
{
    readonly string _address = $"https://{PlatformServices.LeaderboardsHost}";

    public Task<Result<LumeqResponse<T>>> GetMemberScoreAndRank<T>(string leaderboardId, string entityId) =>
        GetMultipleMembersScoreAndRank<T>(leaderboardId, [entityId]);

    /// <summary>
    /// The ids travel as one query value: "a" and "b" become "a,b", and a single id stands alone.
    /// </summary>
    public async Task<Result<LumeqResponse<T>>> GetMultipleMembersScoreAndRank<T>(string leaderboardId, string[] entityIds) =>
        await GetRequest<T>([leaderboardId, "members"], new() { ["ids"] = string.Join(',', entityIds) });

    public Task<Result<LumeqResponse<T>>> GetMembersAroundMember<T>(string leaderboardId, string entityId, int pageSize) =>
        GetRequest<T>([leaderboardId, "members", entityId, "around"], new() { ["pageSize"] = $"{pageSize}" });

    public Task<Result<LumeqResponse<T>>> GetTopNMembers<T>(string leaderboardId, int pageSize) =>
        GetRequest<T>([leaderboardId, "top", "1"], new() { ["pageSize"] = $"{pageSize}" });

    static Result<LumeqResponse<T>> HandlePlatformNetworkResponse<T>(IPlatformNetworkResponse<LumeqResponse<T>> response)
    {
        Exception? inner = response.DeserializationException;
        // Success is 200 alone. A 204 or a 403 falls through to Unknown, which keeps the code and
        // joins the server's reason with the error's message.
        return response.StatusCode == 200 ? new(response.Data) : Result<LumeqResponse<T>>.Error(response.StatusCode switch
        {
            400 => LeaderboardException.BadRequest(),
            401 => LeaderboardException.Unauthorized(inner),
            404 => LeaderboardException.NotFound(inner),
            500 => LeaderboardException.InternalServerError(inner),
            _ => LeaderboardException.Unknown($"{response.Data.reason}\n{response.Error?.Message}", response.StatusCode, inner),
        });
    }

    async Task<Result<LumeqResponse<T>>> GetRequest<T>(string[] path, NameValueCollection query)
    {
        // Refused ahead of the wait, so such a path gets its BadRequest even while no one is
        // logged in, and nothing is sent.
        if (path.Any(PathSegment.IsDots))
            return Result<LumeqResponse<T>>.Error(LeaderboardException.BadRequest());

        await isAuthenticated;
        // Takes one answer only, as a second SetResult would throw.
        TaskCompletionSource<IPlatformNetworkResponse<LumeqResponse<T>>> answer = new();
        string url = $"{_address}/l/{string.Join('/', path.Select(PathSegment.Of))}";
        networking.SendRequest<LumeqResponse<T>>(HTTPMethod.Get, url, queryParams: query, callback: answer.SetResult);
        return HandlePlatformNetworkResponse(await answer.Task);
    }
}
