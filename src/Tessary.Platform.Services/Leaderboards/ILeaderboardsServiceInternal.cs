namespace Tessary.Platform.Leaderboards;

/// <summary>The leaderboards as the platform sees them.</summary>
interface ILeaderboardsServiceInternal : ILeaderboardsService
{
    /// <summary>Ends with the first login that works, and never without one.</summary>
    Task<bool> IsAuthenticated { get; }
}
