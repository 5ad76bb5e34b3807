namespace Engine;

/// <summary>How much a line of the log matters.</summary>
public enum LogLevel
{
    Trace,
    Info,
    Warning,

    /// <summary>Something that should never happen. It fails a game without a window.</summary>
    Error,
}
