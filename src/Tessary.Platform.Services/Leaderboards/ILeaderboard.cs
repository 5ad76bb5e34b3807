namespace Tessary.Platform.Leaderboards;

/// <summary>A leaderboard whose entities carry no metadata. A fetch waits for the login, for ever if none comes; a look-up answers at once.</summary>
public interface ILeaderboard
{
    Task<Result<Entity>> FetchEntity(string entityId);

    bool TryGetCachedEntity(string entityId, out Entity entity);

    Task<Result<Entity[]>> FetchEntities(string[] entityIds);

    /// <param name="entities">Null on a miss.</param>
    bool TryGetCachedEntities(string[] entityIds, out Entity[]? entities);

    /// <param name="pageSize">From 1 to 100.</param>
    Task<Result<Entity[]>> FetchEntitiesAroundEntity(string entityId, int pageSize);

    /// <param name="entities">Null on a miss.</param>
    bool TryGetCachedEntitiesAroundEntity(string entityId, out Entity[]? entities, int pageSize);

    /// <param name="pageSize">From 1 to 100.</param>
    Task<Result<Entity[]>> FetchTopEntities(int pageSize);

    /// <param name="entities">Empty on a miss.</param>
    bool TryGetCachedTopEntities(out Entity[] entities, int pageSize);
}
