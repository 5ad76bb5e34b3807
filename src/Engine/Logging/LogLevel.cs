namespace Engine;

/// <summary>How much a line of the log matters.</summary>
public enum LogLevel
{
    Trace,
    Info,
    Warning,

    /// <summary>Something that should never happen. Unless it is marked as a retry, it fails a game without a window.</summary>
    Error,
}
