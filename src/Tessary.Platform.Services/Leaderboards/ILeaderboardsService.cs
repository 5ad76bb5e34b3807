namespace Tessary.Platform.Leaderboards;

/// <summary>Hands out leaderboards. That sends nothing; their fetches do.</summary>
public interface ILeaderboardsService
{
    Task<ILeaderboard> Fetch(string leaderboardId);

    /// <typeparam name="T">What the game attaches to each entity.</typeparam>
    Task<ILeaderboard<T>> Fetch<T>(string leaderboardId) where T : struct;
}
