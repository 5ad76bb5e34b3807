namespace CorvaneCore.Logging;

/// <summary>The thresholds and open scopes of one game's loggers.</summary>
sealed class LogSettings
{
    /// <summary>Code that runs outside any game logs with the settings that a game starts with.</summary>
    public static LogSettings Current => Game.Nearest?.State<LogSettings>() ?? new();

    public LoggerConfig Default { get; set; } = new(LogLevel.Information);

    public OrderedDictionary<string, LoggerConfig> ByKey { get; set; } = new() { [nameof(CorvaneCore)] = new(LogLevel.Trace, "lime") };

    public Dictionary<string, Stack<string>> ScopesByTag { get; } = [];

    /// <summary>The longest key within the tag wins; of equally long ones, the later.</summary>
    public LoggerConfig For(string tag)
    {
        (LoggerConfig best, int longest) = (Default, 0);
        foreach ((string key, LoggerConfig config) in ByKey)
        {
            if (key.Length >= longest && tag.Contains(key, StringComparison.Ordinal))
                (best, longest) = (config, key.Length);
        }
        return best;
    }
}
