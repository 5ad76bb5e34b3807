/*
 * Creates the clan center at once but initializes it only when the player is logged in.
 */
using Tessary.Platform.Clans;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    ClansOptions? _clansOptions;

    /// <summary>
    /// Null leaves clans switched off, as BuildClans then returns early.
    /// </summary>
    public TessaryPlatformBuilder WithClans(ClansOptions? clansOptions) => With(ref _clansOptions, clansOptions);

    static void InitializeClans(TessaryPlatform platform, IClansInternal clans, ClansOptions options) =>
        clans.Initialize(options, platform.Analytics, platform.Identification, platform.NetworkClient);

    void BuildClans(TessaryPlatform platform)
    {
        if (_clansOptions is not { } options)
            return;
        var clans = new ClansCenter(platform.Threading, platform.Identification, platform.Logger);
        // Set before the login has ended, so a game can see the center while it isn't initialized
        // yet. If the login fails, the options' callback gets it together with a NotInitialized
        // error.
        platform.Clans = clans;
        WhenAuthenticated(
            () => InitializeClans(platform, clans, options),
            error => options.Initialized?.Invoke(clans, new(ClanErrorType.NotInitialized, error.Message)));
    }
}
