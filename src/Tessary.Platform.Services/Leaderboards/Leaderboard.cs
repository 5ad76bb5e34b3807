/*
 * Fetches from the service, caches what came and offers the same leaderboard with and without
 * metadata. A typed fetch asks the api, and Keep turns the answer into members, stores them and
 * returns them, or returns a failure and stores nothing. The typed look-ups read the cache alone.
 * The explicit ILeaderboard methods go through their typed twins and convert the result, so both
 * views share the entries cached for T.
 */
namespace Tessary.Platform.Leaderboards;

/// <summary>One leaderboard. It holds nothing but its id: all share one client and one cache.</summary>
sealed class Leaderboard<T>(string leaderboardId, ILumeqApi api, ILumeqCache cache) : ILeaderboard<T>, ILeaderboard
{
    const int LargestPage = 100;

    /// <summary>
    /// Keep fails an empty answer, so members[0] exists both when storing and in Map. The cache
    /// gets the entity without the id that was asked for.
    /// </summary>
    public async Task<Result<Entity<T>>> FetchEntity(string entityId) => Map(
        Keep(await api.GetMemberScoreAndRank<T>(leaderboardId, entityId), members => cache.CacheMemberScoreAndRank(leaderboardId, members[0])),
        members => members[0]);

    public bool TryGetCachedEntity(string entityId, out Entity<T> entity) => cache.TryGetMemberScoreAndRank(leaderboardId, entityId, out entity);

    /// <summary>
    /// The cache is given the members that came, not entityIds, so ids the service left out don't
    /// count in a later look-up.
    /// </summary>
    public async Task<Result<Entity<T>[]>> FetchEntities(string[] entityIds) => Keep(
        await api.GetMultipleMembersScoreAndRank<T>(leaderboardId, entityIds),
        members => cache.CacheMultipleMembersScoreAndRank(leaderboardId, members));

    public bool TryGetCachedEntities(string[] entityIds, out Entity<T>[] entities) =>
        cache.TryGetMultipleMembersScoreAndRank(leaderboardId, entityIds, out entities);

    /// <summary>
    /// The ?? stops at a refusal: a page size of 0 or 101 returns its failure with nothing sent or
    /// stored.
    /// </summary>
    public async Task<Result<Entity<T>[]>> FetchEntitiesAroundEntity(string entityId, int pageSize) => Refuse(pageSize) ?? Keep(
        await api.GetMembersAroundMember<T>(leaderboardId, entityId, pageSize),
        members => cache.CacheMembersAroundMember(leaderboardId, entityId, pageSize, members));

    public bool TryGetCachedEntitiesAroundEntity(string entityId, out Entity<T>[] entities, int pageSize) =>
        cache.TryGetMembersAroundMember(leaderboardId, entityId, pageSize, out entities);

    public async Task<Result<Entity<T>[]>> FetchTopEntities(int pageSize) => Refuse(pageSize) ?? Keep(
        await api.GetTopNMembers<T>(leaderboardId, pageSize),
        members => cache.CacheTopNMembers(leaderboardId, pageSize, members));

    public bool TryGetCachedTopEntities(out Entity<T>[] entities, int pageSize) =>
        cache.TryGetCacheTopNMembers(leaderboardId, pageSize, out entities);

    async Task<Result<Entity>> ILeaderboard.FetchEntity(string entityId) => Map(await FetchEntity(entityId), entity => (Entity)entity);

    /// <summary>
    /// The out value is converted on a miss too, so it holds whatever the cache gave back.
    /// </summary>
    bool ILeaderboard.TryGetCachedEntity(string entityId, out Entity entity)
    {
        bool isHit = TryGetCachedEntity(entityId, out Entity<T> typed);
        entity = typed;
        return isHit;
    }

    async Task<Result<Entity[]>> ILeaderboard.FetchEntities(string[] entityIds) => Map(await FetchEntities(entityIds), Untyped);

    bool ILeaderboard.TryGetCachedEntities(string[] entityIds, out Entity[]? entities)
    {
        // This interface promises null on a miss, where the typed look-up gives an empty array.
        entities = TryGetCachedEntities(entityIds, out Entity<T>[] typed) ? Untyped(typed) : null;
        return entities is not null;
    }

    async Task<Result<Entity[]>> ILeaderboard.FetchEntitiesAroundEntity(string entityId, int pageSize) =>
        Map(await FetchEntitiesAroundEntity(entityId, pageSize), Untyped);

    bool ILeaderboard.TryGetCachedEntitiesAroundEntity(string entityId, out Entity[]? entities, int pageSize)
    {
        entities = TryGetCachedEntitiesAroundEntity(entityId, out Entity<T>[] typed, pageSize) ? Untyped(typed) : null;
        return entities is not null;
    }

    async Task<Result<Entity[]>> ILeaderboard.FetchTopEntities(int pageSize) => Map(await FetchTopEntities(pageSize), Untyped);

    bool ILeaderboard.TryGetCachedTopEntities(out Entity[] entities, int pageSize)
    {
        bool isHit = TryGetCachedTopEntities(out Entity<T>[] typed, pageSize);
        // Converted even on a miss, which gives the promised empty array. It relies on the cache
        // setting an array then, as ConvertAll throws on null.
        entities = Untyped(typed);
        return isHit;
    }

    /// <summary>The failure for a page size that the service doesn't offer.</summary>
    static Result<Entity<T>[]>? Refuse(int pageSize) => pageSize is >= 1 and <= LargestPage
        ? null
        : Result<Entity<T>[]>.Error(new ArgumentOutOfRangeException(nameof(pageSize), $"page size must be between 1 and {LargestPage}"));

    /// <summary>The members of an answer, after they were stored. An answer without any is a failure.</summary>
    static Result<Entity<T>[]> Keep(Result<LumeqResponse<T>> answer, Action<Entity<T>[]> store)
    {
        // Success is judged by the members. A failed answer passes on its own exception; one that
        // came without members and without an exception becomes NotFound, with status 404.
        if (answer.Value.members is not { Length: > 0 } members)
            return Result<Entity<T>[]>.Error(answer.Exception ?? LeaderboardException.NotFound());
        // Stored before the result is returned, so a look-up right after the fetch can find it.
        store(members);
        return Result<Entity<T>[]>.Success(members);
    }

    /// <summary>
    /// Reads the value and calls convert on success alone; a failure keeps its exception and just
    /// changes type.
    /// </summary>
    static Result<TTo> Map<TFrom, TTo>(Result<TFrom> result, Func<TFrom, TTo> convert) =>
        result.IsSuccessful ? Result<TTo>.Success(convert(result.Value!)) : Result<TTo>.Error(result.Exception);

    /// <summary>
    /// Drops the metadata through the operator on Entity&lt;T&gt;, and keeps the order and the
    /// length.
    /// </summary>
    static Entity[] Untyped(Entity<T>[] entities) => Array.ConvertAll(entities, entity => (Entity)entity);
}
