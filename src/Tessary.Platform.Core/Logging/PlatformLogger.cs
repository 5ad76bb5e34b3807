/*
 * Turns log calls from any thread into records for the local log and the remote logger. The public
 * methods pack their input into a Call for Write, which drops levels above LogLevel, dispatches
 * WriteLocally to the main thread and hands a record to the remote logger on the calling thread.
 * Each record points at the one shared list of custom fields. From its construction until its game
 * ends, the logger also listens for the process's unhandled exceptions, and writes those on the
 * spot instead of dispatching.
 */
using System.Runtime.CompilerServices;
using Tessary.Platform.Logging.Remote;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Logging;

/// <summary>Writes each line that passes its level to the local log, on the main thread, and offers it for upload. Any thread may log.</summary>
public sealed class PlatformLogger : IPlatformLogger
{
    const string UnhandledText = "Unhandled exception logged by the PlatformLogger's UnhandledExceptionEventHandler";

    readonly Game _game = Game.Current;
    /// <summary>
    /// Taken on the thread that builds the logger, so it carries the ambient values of that moment;
    /// the exception handler writes its lines inside it.
    /// </summary>
    readonly ExecutionContext _contextOfGame = ExecutionContext.Capture()!;
    readonly SortedList<string, object?> _customFields = new(StringComparer.Ordinal);
    readonly IPlatformIdentification? _identification;
    readonly IPlatformThreading _threading;
    readonly ILocalLogger? _localLogger;
    readonly IRemoteLogger? _remoteLogger;
    readonly IFormatter _formatter;
    readonly string _sessionID;

    public PlatformLogger(
        PlatformLogLevel logLevel, IPlatformIdentification? identification, IPlatformThreading threading,
        ILocalLogger? localLogger, IRemoteLogger? remoteLogger, IFormatter formatter, string sessionID)
    {
        (LogLevel, _identification, _threading, _sessionID) = (logLevel, identification, threading, sessionID);
        (_localLogger, _remoteLogger, _formatter) = (localLogger, remoteLogger, formatter);
        AppDomain.CurrentDomain.UnhandledException += UnhandledExceptionLogger;
        // The event belongs to the process and would keep this logger alive and reporting after
        // its game, so the subscription must go when the game ends.
        _game.Ended += () => AppDomain.CurrentDomain.UnhandledException -= UnhandledExceptionLogger;
    }

    public PlatformLogLevel LogLevel { get; }

    /// <summary>
    /// Changes this logger and returns it, not a copy, so the field stays on later lines too;
    /// setting a key again replaces its value.
    /// </summary>
    public IPlatformLogger WithField(string key, object? value)
    {
        _customFields[key] = value;
        return this;
    }

    public IPlatformLogger WithFields(IReadOnlyDictionary<string, object?> fields)
    {
        foreach ((string key, object? value) in fields)
            WithField(key, value);
        return this;
    }

    /// <summary>
    /// The caller's details stand before the arguments, so a third positional text would land in
    /// caller. Pass placeholder values by name, as in arguments: [5].
    /// </summary>
    public void Log(PlatformLogLevel level, string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments) =>
        Write(new(level, null, message, caller, line, file, arguments));

    /// <summary>
    /// The caller, line and file are passed on by hand here and in the methods below, because the
    /// compiler would otherwise fill in this method's own name and line.
    /// </summary>
    public void LogTrace(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments) =>
        Log(PlatformLogLevel.Trace, message, caller, line, file, arguments);

    public void LogDebug(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments) =>
        Log(PlatformLogLevel.Debug, message, caller, line, file, arguments);

    public void LogInfo(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments) =>
        Log(PlatformLogLevel.Info, message, caller, line, file, arguments);

    public void LogWarning(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments) =>
        Log(PlatformLogLevel.Warn, message, caller, line, file, arguments);

    public void LogError(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments) =>
        Log(PlatformLogLevel.Error, message, caller, line, file, arguments);

    public void LogFatal(string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments) =>
        Log(PlatformLogLevel.Fatal, message, caller, line, file, arguments);

    /// <summary>
    /// Goes to Write directly, since Log has no parameter for an exception and would record none.
    /// </summary>
    public void LogWarning(Exception exception, string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments) =>
        Write(new(PlatformLogLevel.Warn, exception, message, caller, line, file, arguments));

    public void LogError(Exception exception, string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments) =>
        Write(new(PlatformLogLevel.Error, exception, message, caller, line, file, arguments));

    public void LogFatal(Exception exception, string message,
        [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "", params object?[] arguments) =>
        Write(new(PlatformLogLevel.Fatal, exception, message, caller, line, file, arguments));

    /// <summary>The whole process reports here, and there may be no next frame to wait for.</summary>
    internal void UnhandledExceptionLogger(object? sender, UnhandledExceptionEventArgs report)
    {
        // An exception from another game is left to that game's loggers. One from a thread without
        // a game passes, so each logger still subscribed takes it up.
        if (Game.Nearest is { } game && game != _game)
            return;
        // A dying thread or timer has already forgotten its game, so the lines must be led back to this one's log.
        ExecutionContext.Run(_contextOfGame, _ => WriteLastWords(report), state: null);
    }

    void WriteLastWords(UnhandledExceptionEventArgs report)
    {
        // A thrown object needn't be an Exception; the cast then gives null, and the record has no
        // error message or stack trace.
        var call = new Call(PlatformLogLevel.Error, report.ExceptionObject as Exception, UnhandledText, nameof(UnhandledExceptionLogger), 0, "", []);
        // A crash leaves two lines, Fatal and then Error, each checked against LogLevel by itself.
        if (report.IsTerminating)
            Write(call with { Level = PlatformLogLevel.Fatal }, atOnce: true);
        Write(call, atOnce: true);
    }

    void Write(in Call call, bool atOnce = false)
    {
        // Levels compare by number: one equal to LogLevel passes, a greater one ends here, before
        // its text is formatted.
        if (call.Level > LogLevel)
            return;
        if (atOnce)
            WriteLocally(call);
        else
            WriteOnMainThread(call);
        _remoteLogger?.Log(Record(call));
    }

    void WriteOnMainThread(Call call) => _threading.Dispatch(() => WriteLocally(call)).Drop();

    void WriteLocally(Call call) => _localLogger?.Log(call.Level, _formatter.Format(new FullLogMessage(Record(call))
    {
        ID = _identification?.GameTokenId,
        SessionID = _sessionID,
        PlayerID = _identification?.Player.AccountId,
        ProjectName = _identification?.BundleId,
        ProjectVersion = _identification?.CurrentInstall.GameVersion,
    }));

    /// <summary>
    /// Runs once for each destination, so the local line's time is that of its writing, not of the
    /// call. Arguments that don't fit leave the text raw: "{0} of {1}" with one value stays as it
    /// is.
    /// </summary>
    LogMessage Record(Call call) => new()
    {
        ClientTimestamp = _game.Clock.GetUtcNow().UtcDateTime,
        ErrorMessage = call.Exception?.Message,
        StackTrace = call.Exception?.StackTrace,
        Level = call.Level,
        Message = StringUtils.Format(call.Message, call.Arguments),
        FunctionName = call.Caller,
        Filename = call.File,
        LineNumber = call.Line,
        Metadata = _customFields,
    };

    readonly record struct Call(
        PlatformLogLevel Level, Exception? Exception, string Message, string Caller, int Line, string File, object?[] Arguments);
}
