namespace Engine;

/// <summary>The log of the running game; its background work may write here too. Outside any game, lines go to the console.</summary>
public static class Log
{
    [ThreadStatic]
    static bool _isExpecting;

    /// <summary>Marks all that this thread logs as <see cref="LogEntry.IsExpected"/>, until the result is disposed.</summary>
    public static Expectation Expected() => new();

    public static void Trace(string text) => Write(new(LogLevel.Trace, text));

    public static void Info(string text) => Write(new(LogLevel.Info, text));

    public static void Warning(string text, Exception? error = null) => Write(new(LogLevel.Warning, text, Source: null, error));

    public static void Error(string text) => Write(new(LogLevel.Error, text));

    public static void Error(Exception error, Living? source = null) => Write(new(LogLevel.Error, error.Message, source?.ToString(), error));

    public static void Write(LogEntry entry)
    {
        if (_isExpecting)
            entry = entry with { IsExpected = true };
        Game? game = Game.Nearest;
        if (game is null)
            ConsoleLog.Write(entry);
        else
            game.WriteLog(entry);
    }

    /// <summary>It lives on the stack, so that no await can carry it over to other work.</summary>
    public readonly ref struct Expectation : IDisposable
    {
        readonly bool _before = _isExpecting;

        public Expectation() => _isExpecting = true;

        public void Dispose() => _isExpecting = _before;
    }
}
