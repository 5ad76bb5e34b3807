namespace Tessary.Platform.Leaderboards;

/// <summary>
/// A leaderboard whose entities carry metadata. A fetch waits for the login, for ever if none comes.
/// A look-up answers at once with what the same fetch last brought; on a miss its array is empty.
/// </summary>
public interface ILeaderboard<T>
{
    Task<Result<Entity<T>>> FetchEntity(string entityId);

    bool TryGetCachedEntity(string entityId, out Entity<T> entity);

    Task<Result<Entity<T>[]>> FetchEntities(string[] entityIds);

    /// <summary>Finds an answer by the ids that it held, in any order.</summary>
    bool TryGetCachedEntities(string[] entityIds, out Entity<T>[] entities);

    /// <param name="pageSize">From 1 to 100.</param>
    Task<Result<Entity<T>[]>> FetchEntitiesAroundEntity(string entityId, int pageSize);

    bool TryGetCachedEntitiesAroundEntity(string entityId, out Entity<T>[] entities, int pageSize);

    /// <param name="pageSize">From 1 to 100.</param>
    Task<Result<Entity<T>[]>> FetchTopEntities(int pageSize);

    bool TryGetCachedTopEntities(out Entity<T>[] entities, int pageSize);
}
