using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace CorvaneCore.Logging;

/// <summary>Hands out loggers by tag and sets their thresholds for the running game.</summary>
public static class LogManager
{
    static readonly ConcurrentDictionary<string, ILogger> Loggers = new();
    static readonly JsonSerializerOptions LevelsByName = new() { Converters = { new JsonStringEnumConverter<LogLevel>() } };

    public static ILogger GetLogger(string tag) => Loggers.GetOrAdd(tag, static tag => new EngineLogger(tag));

    public static ILogger GetLogger<T>() => GetLogger(typeof(T).FullName!);

    /// <summary>Gives every tag one threshold, except those that contain a key of <paramref name="config"/>.</summary>
    public static void Reset(LogLevel minLogLevel, Dictionary<string, LoggerConfig>? config = null)
    {
        LogSettings settings = LogSettings.Current;
        settings.Default = new(minLogLevel);
        settings.ByKey = new(config ?? []);
    }

    /// <summary>The same for a while: when the token ends, the thresholds are those from before.</summary>
    public static void ResetUntil(CancellationToken token, LogLevel minLogLevel, Dictionary<string, LoggerConfig>? config = null)
    {
        LogSettings settings = LogSettings.Current;
        var before = (settings.Default, settings.ByKey);
        Reset(minLogLevel, config);
        token.Register(() => (settings.Default, settings.ByKey) = before);
    }

    /// <summary>Replaces the keys with those of a text like <c>{ "Vantor.Combat": { "LogLevel": "Warning" } }</c>.</summary>
    public static void ConfigureFromJson(string json)
    {
        if (JsonSerializer.Deserialize<OrderedDictionary<string, LoggerConfig>>(json, LevelsByName) is { } byKey)
            LogSettings.Current.ByKey = byKey;
    }
}
