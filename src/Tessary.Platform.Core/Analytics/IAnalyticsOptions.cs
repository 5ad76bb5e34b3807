namespace Tessary.Platform.Analytics;

/// <summary>Where a game wants its events to go.</summary>
public interface IAnalyticsOptions
{
    /// <summary>They hear each event after the analytics library has.</summary>
    IAnalyticsLogger[]? Loggers { get; set; }

    /// <summary>Replaces the whole service.</summary>
    IAnalytics? CustomAnalytics { get; set; }

    string? OsselAppId { get; }
}
