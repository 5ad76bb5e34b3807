/*
 * Asks the service about one member, several, those around one or the top; Leaderboard<T> calls
 * these and caches the members they bring.
 */
namespace Tessary.Platform.Leaderboards;

/// <summary>The four questions that the leaderboard service answers.</summary>
interface ILumeqApi
{
    Task<Result<LumeqResponse<T>>> GetMemberScoreAndRank<T>(string leaderboardId, string entityId);

    Task<Result<LumeqResponse<T>>> GetMultipleMembersScoreAndRank<T>(string leaderboardId, string[] entityIds);

    /// <summary>
    /// Leaderboard&lt;T&gt; lets through page sizes from 1 to 100.
    /// </summary>
    Task<Result<LumeqResponse<T>>> GetMembersAroundMember<T>(string leaderboardId, string entityId, int pageSize);

    Task<Result<LumeqResponse<T>>> GetTopNMembers<T>(string leaderboardId, int pageSize);
}
