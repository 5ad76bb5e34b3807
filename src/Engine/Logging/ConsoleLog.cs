namespace Engine;

/// <summary>A sink for the terminal. It leaves traces out and sends trouble to the error output.</summary>
public static class ConsoleLog
{
    public static void Write(LogEntry entry)
    {
        TextWriter output = entry.Level switch
        {
            LogLevel.Trace => TextWriter.Null,
            LogLevel.Info => Console.Out,
            _ => Console.Error,
        };
        output.WriteLine(entry);
    }
}
