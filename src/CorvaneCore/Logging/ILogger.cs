namespace CorvaneCore.Logging;

/// <summary>Writes lines under a tag.</summary>
public interface ILogger
{
    /// <summary>Whether such a line would be written now: ask before building many of them.</summary>
    bool IsEnabled(LogLevel logLevel);

    void Log(LogLevel logLevel, string? message);

    /// <summary>Writes an error that belongs to normal play, since what has failed is tried again.</summary>
    void LogRetry(string message) => Log(LogLevel.Error, message);

    /// <summary>Names <paramref name="state"/> in every line of this logger until the scope is disposed.</summary>
    IDisposable BeginScope<T>(T state);
}
