/*
 * Checks which lines the log manager writes, how they look and whose thresholds apply. xUnit makes
 * a new instance per test, so each one starts with its own headless game, whose sink collects the
 * written entries in _lines. Tests set thresholds through Reset or ConfigureFromJson, log
 * something and read that list.
 */
using System.Text.Json;
using CorvaneCore.Logging;
using Level = CorvaneCore.Logging.LogLevel;

namespace CorvaneCore.Tests.Logging;

public sealed class LogManagerTests : IDisposable
{
    readonly List<LogEntry> _lines = [];
    readonly HeadlessGame _game;

    public LogManagerTests() => _game = Game.Headless(new() { LogSinks = [_lines.Add] });

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Vantor.Gameplay.Dungeon", true)]
    [InlineData("Vantor.Interface", false)]
    [InlineData("Other", true)]
    [InlineData("Loud.Mute", false)]
    public void The_longest_key_decides_and_of_equals_the_later(string tag, bool isWritten)
    {
        // The logger is fetched before the configuration is read, so new thresholds must reach
        // existing loggers too.
        ILogger logger = LogManager.GetLogger(tag);
        // "Vantor.Gameplay" beats the shorter "Vantor" for the first tag. "Loud" and "Mute" are
        // equally long and both occur in "Loud.Mute", so the later one silences it; a key
        // therefore also counts when it isn't at the start of the tag. "Other" matches none and is
        // written.
        LogManager.ConfigureFromJson("""
            { "Vantor.Gameplay": { "LogLevel": "Debug" }, "Vantor": { "LogLevel": 3 }, "Loud": {}, "Mute": { "LogLevel": "None" } }
            """);

        logger.LogInformation("hello");

        Assert.Equal(isWritten, _lines.Count == 1);
    }

    [Fact]
    public void Lines_name_their_open_scopes_from_new_to_old()
    {
        ILogger logger = LogManager.GetLogger("tag");
        using (logger.BeginScope("A"))
        {
            using (logger.BeginScope("B"))
                logger.LogInformation("one");
            logger.LogWarning("two");
        }
        logger.LogInformation(3);

        // The innermost scope comes first, and a closed scope is gone from the next line.
        Assert.Equal(["Info: [tag] => B => A one", "Warning: [tag] => A two", "Info: [tag] 3"], _lines.Select(line => $"{line.Level}: {line.Text}"));
    }

    [Fact]
    public void Trace_and_debug_go_nowhere_and_errors_fail_a_headless_game()
    {
        // Even the lowest threshold doesn't bring trace and debug lines to the sink.
        LogManager.Reset(Level.Trace);
        ILogger logger = LogManager.GetLogger<LogManagerTests>();

        logger.LogTrace("quiet");
        logger.LogDebug("quiet");
        Assert.Empty(_lines);

        logger.LogCritical("loud");
        // Logging the error doesn't throw by itself; the next frame does.
        Assert.Throws<LoggedErrorException>(_game.RunFrame);
    }

    [Fact]
    public void Trace_and_debug_texts_are_built_only_for_a_logger_that_writes_them()
    {
        LogManager.Reset(Level.Trace);
        var listener = new Listener();
        int evaluated = 0;

        // The manager's logger comes first and must not evaluate the interpolated parts. If it
        // did, the counter would stand at 2 before the listener's turn, and its lines would show 3
        // and 4.
        foreach (ILogger logger in new[] { LogManager.GetLogger("tag"), listener })
        {
            logger.LogTrace($"first {++evaluated:D2}");
            logger.LogDebug($"second " + $"{++evaluated,2}");
        }

        Assert.Equal(["Trace: first 01", "Debug: second  2"], listener.Lines);
    }

    [Fact]
    public void Thresholds_survive_a_broken_text_and_belong_to_one_game()
    {
        ILogger logger = LogManager.GetLogger("tag");
        LogManager.Reset(Level.Error);
        // The failed parse must leave the threshold at Error, which the held-back warning then
        // proves.
        Assert.Throws<JsonException>(() => LogManager.ConfigureFromJson("{ broken"));

        logger.LogWarning("held back");
        // The inner game writes to the same list but has thresholds of its own, so the same
        // logger's warning passes while that game is current.
        using (Game.Headless(new() { LogSinks = [_lines.Add] }))
            logger.LogWarning("other game");

        Assert.Equal("[tag] other game", Assert.Single(_lines).Text);
    }

    [Fact]
    public void The_shipped_configuration_quiets_the_level_generator()
    {
        LogManager.ConfigureFromJson(_game.Assets.Text("VantorLogConfig.json"));

        LogManager.GetLogger("Vantor.LevelGenerator.Rooms").LogInformation("chatter");
        LogManager.GetLogger("Vantor.Hero").LogInformation("news");

        Assert.Equal("[Vantor.Hero] news", Assert.Single(_lines).Text);
    }

    sealed class Listener : ILogger
    {
        public List<string> Lines { get; } = [];

        /// <summary>
        /// Answering true makes the log calls build their texts.
        /// </summary>
        public bool IsEnabled(Level logLevel) => true;

        public void Log(Level logLevel, string? message) => Lines.Add($"{logLevel}: {message}");

        public IDisposable BeginScope<T>(T state) => throw new NotSupportedException();
    }
}
