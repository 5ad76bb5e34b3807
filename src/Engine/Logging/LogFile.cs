namespace Engine;

/// <summary>A sink for a text file. Beyond <paramref name="maxBytes"/> it becomes the ".old" one, so the log never fills a disk.</summary>
public sealed class LogFile(string path, long maxBytes = 5_000_000)
{
    /// <summary>Where the disk refuses, the line goes to the console: losing the log must not stop the game.</summary>
    public void Write(LogEntry entry)
    {
        try
        {
            var file = new FileInfo(path);
            if (!file.Exists)
                file.Directory!.Create();
            else if (file.Length > maxBytes)
                file.MoveTo($"{path}.old", overwrite: true);
            File.AppendAllLines(path, [$"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss.fff} {entry}"]);
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            ConsoleLog.Write(entry with { Text = $"{entry.Text} (The log file can't be written: {error.Message})" });
        }
    }
}
