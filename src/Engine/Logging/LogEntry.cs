namespace Engine;

/// <summary>A line of the log.</summary>
/// <param name="Source">The path of the object that it is about, if it is about one.</param>
public sealed record LogEntry(LogLevel Level, string Text, string? Source = null, Exception? Error = null)
{
    /// <summary>An error that is no fault: chance has failed, and what it was for is tried again.</summary>
    public bool IsRetry { get; init; }

    public bool IsFault => Level == LogLevel.Error && !IsRetry;

    public override string ToString()
    {
        string line = Source is null ? $"{Level}: {Text}" : $"{Level}: {Source}: {Text}";
        return Error is null ? line : line + Environment.NewLine + Error;
    }
}
