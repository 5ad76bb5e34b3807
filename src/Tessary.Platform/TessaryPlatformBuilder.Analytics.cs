using Tessary.Platform.Analytics;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    AnalyticsOptions? _analyticsOptions;

    /// <summary>Also decides on the consent service anew: the platform's own analytics brings it along, a custom one doesn't.</summary>
    public TessaryPlatformBuilder WithAnalytics(string osselAppId, AnalyticsOptions? options = null)
    {
        options ??= new();
        options.OsselAppId = osselAppId;
        _shouldUsePlayerConsent = options.CustomAnalytics is null;
        return With(ref _analyticsOptions, options);
    }

    void BuildAnalytics(TessaryPlatform platform)
    {
        if (_analyticsOptions is not { } options)
            return;
        platform.Analytics = options.CustomAnalytics ?? new Analytics.Analytics(options, platform.Identification, platform.PlayerConsent);
        EnableAnalyticsForCoreServices(platform, platform.Analytics);
    }
}
