namespace CorvaneCore.Logging;

/// <summary>Writes lines under a tag.</summary>
public interface ILogger
{
    void Log(LogLevel logLevel, string? message);

    /// <summary>Names <paramref name="state"/> in every line of this logger until the scope is disposed.</summary>
    IDisposable BeginScope<T>(T state);
}
