/*
 * Adds remote configuration if options were given and analytics was built before it, and otherwise
 * skips it silently.
 */
namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    RemoteConfigOptions? _remoteConfigOptions;

    /// <summary>Needs analytics.</summary>
    public TessaryPlatformBuilder WithRemoteConfig(RemoteConfigOptions? options = null)
    {
        options ??= new();
        // Written into the caller's own object, so its former platform options are replaced.
        options.Options = _options;
        return With(ref _remoteConfigOptions, options);
    }

    void BuildRemoteConfig(TessaryPlatform platform)
    {
        if (_remoteConfigOptions != null && platform.Analytics is { } analytics)
            platform.RemoteConfig = new RemoteConfig.RemoteConfig(_remoteConfigOptions, analytics, platform.DeviceInfo, platform.Identification);
    }
}
