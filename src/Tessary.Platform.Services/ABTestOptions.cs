using Tessary.Platform.ABTest;

namespace Tessary.Platform;

/// <summary>Switches A/B tests on. Each part that is given replaces the service's own.</summary>
public readonly record struct ABTestOptions(
    IConfig? CustomConfig = null, ITestSerializer? CustomTestSerializer = null, IABTestAnalyticsLogger? CustomLogger = null,
    KohRtTrackingPost? CustomKohRtTrackingCallback = null);
