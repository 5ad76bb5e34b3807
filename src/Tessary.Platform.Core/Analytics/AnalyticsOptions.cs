/*
 * Holds a game's choice of event receivers; the constructor that takes an app id chains to the
 * primary one, which by itself leaves OsselAppId null.
 */
namespace Tessary.Platform.Analytics;

/// <inheritdoc cref="IAnalyticsOptions"/>
public sealed class AnalyticsOptions(IAnalyticsLogger[]? customLoggers = null, IAnalytics? customAnalytics = null) : IAnalyticsOptions
{
    public AnalyticsOptions(string osselAppId, IAnalyticsLogger[]? customLoggers = null, IAnalytics? customAnalytics = null)
        : this(customLoggers, customAnalytics) => OsselAppId = osselAppId;

    public IAnalyticsLogger[]? Loggers { get; set; } = customLoggers;
    public IAnalytics? CustomAnalytics { get; set; } = customAnalytics;
    public string? OsselAppId { get; set; }
}
