namespace Engine;

/// <summary>A sink for a text file. Only a fault waits for the disk, since it may be the last thing that the process says.</summary>
public sealed class LogFile(string path, long maxBytes = RollingFile.UsualSize) : IDisposable
{
    readonly RollingFile _file = new(path, maxBytes)
    {
        Refused = (line, error) => Console.Error.WriteLine($"{line} (The log file can't be written: {error.Message})"),
    };

    public void Write(LogEntry entry)
    {
        _file.Append($"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss.fff} {entry}");
        if (entry.IsFault)
            _file.Flush();
    }

    public void Dispose() => _file.Flush();
}
