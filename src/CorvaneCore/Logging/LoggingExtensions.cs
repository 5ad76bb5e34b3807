namespace CorvaneCore.Logging;

/// <summary>One short call for each level.</summary>
public static class LoggingExtensions
{
    public static void LogTrace(this ILogger logger, object? message) => logger.Log(LogLevel.Trace, message?.ToString());

    public static void LogDebug(this ILogger logger, object? message) => logger.Log(LogLevel.Debug, message?.ToString());

    public static void LogInformation(this ILogger logger, object? message) => logger.Log(LogLevel.Information, message?.ToString());

    public static void LogWarning(this ILogger logger, object? message) => logger.Log(LogLevel.Warning, message?.ToString());

    public static void LogError(this ILogger logger, object? message) => logger.Log(LogLevel.Error, message?.ToString());

    public static void LogCritical(this ILogger logger, object? message) => logger.Log(LogLevel.Critical, message?.ToString());
}
