namespace Tessary.Platform.Analytics;

/// <summary>Analytics as the platform's other services see it.</summary>
public interface IAnalyticsInternal : IAnalytics
{
    /// <summary>Sets an identifier that belongs to the platform rather than to the game.</summary>
    void SetInternalIdentifier(string key, object? value);
}
