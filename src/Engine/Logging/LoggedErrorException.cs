namespace Engine;

/// <summary>How a <see cref="HeadlessGame"/> fails when errors were logged.</summary>
public sealed class LoggedErrorException : Exception
{
    internal LoggedErrorException(IReadOnlyList<LogEntry> errors) : base(string.Join(Environment.NewLine, errors), errors[0].Error)
    {
    }
}
