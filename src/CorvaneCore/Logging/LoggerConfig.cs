namespace CorvaneCore.Logging;

/// <summary>The lowest level that a tag lets pass, and a colour for viewers of the log.</summary>
public sealed record LoggerConfig(LogLevel LogLevel = LogLevel.Trace, string? TagColor = null);
