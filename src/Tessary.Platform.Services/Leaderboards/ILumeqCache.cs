/*
 * Remembers answers so that Leaderboard<T> can look them up without asking the service; its
 * fetches store here, its TryGetCached methods read.
 */
namespace Tessary.Platform.Leaderboards;

/// <summary>The members of the last good answer to each question, kept apart by the type of their metadata.</summary>
interface ILumeqCache
{
    void CacheMemberScoreAndRank<T>(string leaderboardId, Entity<T> entity);

    /// <summary>
    /// Takes no list of the ids asked for: if a and b were asked for and a alone came back, the
    /// answer is found under a.
    /// </summary>
    void CacheMultipleMembersScoreAndRank<T>(string leaderboardId, Entity<T>[] entities);

    void CacheMembersAroundMember<T>(string leaderboardId, string entityId, int pageSize, Entity<T>[] entities);

    void CacheTopNMembers<T>(string leaderboardId, int pageSize, Entity<T>[] entities);

    bool TryGetMemberScoreAndRank<T>(string leaderboardId, string entityId, out Entity<T> entity);

    bool TryGetMultipleMembersScoreAndRank<T>(string leaderboardId, string[] entityIds, out Entity<T>[] entities);

    bool TryGetMembersAroundMember<T>(string leaderboardId, string entityId, int pageSize, out Entity<T>[] entities);

    bool TryGetCacheTopNMembers<T>(string leaderboardId, int pageSize, out Entity<T>[] entities);

    void Clear();
}
