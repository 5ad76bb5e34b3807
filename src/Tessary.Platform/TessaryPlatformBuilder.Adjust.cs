/*
 * Builds the attribution service if it was asked for and platform.Analytics is already set, which
 * means that BuildAnalytics has to run first.
 */
using Tessary.Platform.Attribution;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    AdjustOptions? _adjustOptions;

    /// <summary>Needs analytics.</summary>
    public TessaryPlatformBuilder WithAdjust(string adjustToken, AdjustOptions? options = null)
    {
        options ??= new();
        // Written into the caller's own options object, over any token it already had.
        options.Token = adjustToken;
        return With(ref _adjustOptions, options);
    }

    void BuildAdjust(TessaryPlatform platform)
    {
        if (_adjustOptions is not { } options || platform.Analytics is null)
            return;
        var adjust = new Adjust();
        adjust.Initialize(options, platform.Identification);
        platform.Adjust = adjust.Instance;
    }
}
