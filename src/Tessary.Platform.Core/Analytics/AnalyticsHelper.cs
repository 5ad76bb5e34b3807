namespace Tessary.Platform.Analytics;

/// <summary>Takes what analytics says about itself, and writes none of it. It is the place for a breakpoint.</summary>
static class AnalyticsHelper
{
    public static void Log(string message, params object?[] args) { }
    public static void LogWarning(string message, params object?[] args) { }
    public static void LogError(string message, params object?[] args) { }
}
