namespace Tessary.Platform.Logging;

/// <summary>How much the services log, in which form, and whether it leaves the computer.</summary>
public sealed class PlatformLoggerOptions(PlatformLogLevel logLevel = PlatformLogLevel.Info, IRemoteLoggerOptions? remoteLoggerOptions = null)
{
    /// <summary>The nearer an environment is to the players, the less it logs.</summary>
    public PlatformLoggerOptions(PlatformEnvironment environment) : this(LevelFor(environment)) { }

    public PlatformLogLevel LogLevel { get; set; } = logLevel;
    public bool EnableHumanReadableOutput { get; set; } = true;
    public IRemoteLoggerOptions RemoteLoggerOptions { get; set; } = remoteLoggerOptions ?? new RemoteLoggerOptions();

    public static PlatformLoggerOptions DefaultOptions(PlatformEnvironment environment) => new(environment);

    static PlatformLogLevel LevelFor(PlatformEnvironment environment) => environment switch
    {
        PlatformEnvironment.Sandbox or PlatformEnvironment.Development => PlatformLogLevel.Debug,
        PlatformEnvironment.Alpha or PlatformEnvironment.Production => PlatformLogLevel.Warn,
        _ => PlatformLogLevel.Info,
    };
}
