namespace Engine;

/// <summary>A line of the log.</summary>
/// <param name="Source">The path of the object that it is about, if it is about one.</param>
public sealed record LogEntry(LogLevel Level, string Text, string? Source = null, Exception? Error = null)
{
    /// <summary>Trouble that belongs to normal play. It keeps its level in the file, stays off the console and fails nothing.</summary>
    public bool IsExpected { get; init; }

    public bool IsFault => Level == LogLevel.Error && !IsExpected;

    public override string ToString()
    {
        string line = Source is null ? $"{Level}: {Text}" : $"{Level}: {Source}: {Text}";
        return Error is null ? line : line + Environment.NewLine + Error;
    }
}
