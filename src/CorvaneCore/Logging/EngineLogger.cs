namespace CorvaneCore.Logging;

/// <summary>Writes to the log of whichever game is running. It holds nothing but its tag, so a static field may keep it.</summary>
sealed class EngineLogger(string tag) : ILogger
{
    // The engine's console has no place for anything below information.
    public bool IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Information && logLevel >= LogSettings.Current.For(tag).LogLevel;

    public void Log(LogLevel logLevel, string? message) => Write(logLevel, message, isRetry: false);

    public void LogRetry(string message) => Write(LogLevel.Error, message, isRetry: true);

    public IDisposable BeginScope<T>(T state)
    {
        Dictionary<string, Stack<string>> scopesByTag = LogSettings.Current.ScopesByTag;
        if (!scopesByTag.TryGetValue(tag, out Stack<string>? scopes))
            scopesByTag[tag] = scopes = [];
        scopes.Push(state?.ToString() ?? "");
        return new Scope(scopes);
    }

    void Write(LogLevel logLevel, string? message, bool isRetry)
    {
        if (!IsEnabled(logLevel))
            return;

        string scopes = string.Concat(LogSettings.Current.ScopesByTag.GetValueOrDefault(tag)?.Select(scope => $" => {scope}") ?? []);
        Engine.Log.Write(new(Severity(logLevel), $"[{tag}]{scopes} {message}") { IsExpected = isRetry });
    }

    static Engine.LogLevel Severity(LogLevel level) => level switch
    {
        LogLevel.Information => Engine.LogLevel.Info,
        LogLevel.Warning => Engine.LogLevel.Warning,
        _ => Engine.LogLevel.Error,
    };

    sealed class Scope(Stack<string> scopes) : IDisposable
    {
        public void Dispose() => scopes.Pop();
    }
}
