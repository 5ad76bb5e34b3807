namespace Engine;

/// <summary>The log of the running game; its background work may write here too. Outside any game, lines go to the console.</summary>
public static class Log
{
    public static void Trace(string text) => Write(new(LogLevel.Trace, text));

    public static void Info(string text) => Write(new(LogLevel.Info, text));

    public static void Warning(string text, Exception? error = null) => Write(new(LogLevel.Warning, text, Source: null, error));

    public static void Error(string text) => Write(new(LogLevel.Error, text));

    public static void Error(Exception error, Living? source = null) => Write(new(LogLevel.Error, error.Message, source?.ToString(), error));

    public static void Write(LogEntry entry)
    {
        Game? game = Game.Nearest;
        if (game is null)
            ConsoleLog.Write(entry);
        else
            game.WriteLog(entry);
    }
}
