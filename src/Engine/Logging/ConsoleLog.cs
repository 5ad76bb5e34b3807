namespace Engine;

/// <summary>A sink for the terminal. It leaves out traces and what is expected, and sends trouble to the error output.</summary>
public static class ConsoleLog
{
    public static void Write(LogEntry entry)
    {
        TextWriter output = entry.Level switch
        {
            _ when entry.IsExpected => TextWriter.Null,
            LogLevel.Trace => TextWriter.Null,
            LogLevel.Info => Console.Out,
            _ => Console.Error,
        };
        output.WriteLine(entry);
    }
}
