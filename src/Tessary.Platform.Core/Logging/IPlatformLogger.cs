using System.Runtime.CompilerServices;

namespace Tessary.Platform.Logging;

/// <summary>The services' own log. A message may hold placeholders such as "{0}" for its arguments.</summary>
public interface IPlatformLogger
{
    PlatformLogLevel LogLevel { get; }

    /// <summary>Adds a field to all later messages, and returns this logger.</summary>
    IPlatformLogger WithField(string key, object? value);

    IPlatformLogger WithFields(IReadOnlyDictionary<string, object?> fields);

    void LogTrace(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments);

    void LogDebug(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments);

    void LogInfo(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments);

    void LogWarning(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments);

    void LogError(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments);

    void LogFatal(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments);

    void LogWarning(Exception exception, string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments);

    void LogError(Exception exception, string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments);

    void LogFatal(Exception exception, string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments);
}
