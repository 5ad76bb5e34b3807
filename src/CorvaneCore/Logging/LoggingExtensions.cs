/*
 * Turns calls named by level into ILogger.Log calls. Plain trace and debug messages pass IsEnabled
 * before their ToString runs, while the higher levels convert at once and leave the threshold to
 * the logger.
 */
using System.Runtime.CompilerServices;

namespace CorvaneCore.Logging;

/// <summary>One short call for each level. Trace and debug lines that nobody reads build no text.</summary>
public static class LoggingExtensions
{
    public static void LogTrace(this ILogger logger, object? message) => logger.LogIfEnabled(LogLevel.Trace, message);

    /// <summary>
    /// The compiler prefers this overload for an interpolated string with holes, and gives the
    /// logger to the handler before it fills them. A ready string goes to the object overload.
    /// </summary>
    public static void LogTrace(this ILogger logger, [InterpolatedStringHandlerArgument(nameof(logger))] ref DetailText message) =>
        message.WriteTo(logger, LogLevel.Trace);

    public static void LogDebug(this ILogger logger, object? message) => logger.LogIfEnabled(LogLevel.Debug, message);

    public static void LogDebug(this ILogger logger, [InterpolatedStringHandlerArgument(nameof(logger))] ref DetailText message) =>
        message.WriteTo(logger, LogLevel.Debug);

    public static void LogInformation(this ILogger logger, object? message) => logger.Log(LogLevel.Information, message?.ToString());

    public static void LogWarning(this ILogger logger, object? message) => logger.Log(LogLevel.Warning, message?.ToString());

    public static void LogError(this ILogger logger, object? message) => logger.Log(LogLevel.Error, message?.ToString());

    public static void LogCritical(this ILogger logger, object? message) => logger.Log(LogLevel.Critical, message?.ToString());

    static void LogIfEnabled(this ILogger logger, LogLevel level, object? message)
    {
        // An EngineLogger says no to trace and debug whatever its threshold, so there ToString is
        // never reached.
        if (logger.IsEnabled(level))
            logger.Log(level, message?.ToString());
    }
}
