/*
 * Gives the platform a leaderboards service if asked to; the folder of its cache is read during
 * the build, so a custom storage path may be set before or after.
 */
using Tessary.Platform.Leaderboards;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    bool _shouldUseLeaderboards;

    public TessaryPlatformBuilder WithLeaderboards() => With(ref _shouldUseLeaderboards, true);

    void BuildLeaderboards(TessaryPlatform platform)
    {
        if (!_shouldUseLeaderboards)
            return;
        platform.Leaderboards =
            new LeaderboardsService(AccountOf(platform), platform.NetworkClient, FileStore("platform_leaderboard_cache.json"), platform.Telemetry);
    }
}
