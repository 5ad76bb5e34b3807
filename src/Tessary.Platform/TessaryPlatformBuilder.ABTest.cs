/*
 * Builds A/B testing on top of the remote configuration, which must be built first; without it or
 * without options, ABTest stays null and nothing is reported.
 */
namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    ABTestOptions? _abTestOptions;

    /// <summary>Needs the remote configuration.</summary>
    public TessaryPlatformBuilder WithABTest(ABTestOptions? options = null) => With(ref _abTestOptions, options.GetValueOrDefault());

    void BuildABTest(TessaryPlatform platform)
    {
        if (_abTestOptions is { } options && platform.RemoteConfig is { } remoteConfig)
            platform.ABTest = new ABTest.ABTest(options, remoteConfig);
    }
}
