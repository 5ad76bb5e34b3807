using System.Collections.Concurrent;
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Tests;

/// <summary>A game without a window whose services live on a web server of its own. Any error that isn't tolerated fails the test.</summary>
public abstract class PlatformTest : IDisposable
{
    protected const string ProjectId = "p1";

    readonly ConcurrentQueue<LogEntry> _log = [];
    WebServer? _server;

    protected PlatformTest() => Game = Start();

    protected HeadlessGame Game { get; private set; }

    protected DesktopLayer Layer => DesktopLayer.Current;

    /// <summary>Started, and written into the settings, when it is first asked for. Until then the game is offline.</summary>
    protected WebServer Server
    {
        get
        {
            if (_server is null)
                (_server = new()).Attach();
            return _server;
        }
    }

    /// <summary>A platform of the core services only, which hasn't logged in. Made when it is first asked for.</summary>
    protected TessaryPlatform Platform { get => field ??= (TessaryPlatform)Builder(logsIn: false).Build(); set; }

    /// <summary>All that was written to the engine's log.</summary>
    protected IReadOnlyList<LogEntry> Logged => [.. _log];

    /// <summary>Where the services keep their files, which are in <see cref="DesktopLayer.Files"/>.</summary>
    protected string StoragePath => Path.Combine(Layer.Files.DataFolder, "Production-Data");

    public virtual void Dispose()
    {
        try
        {
            Game.Dispose();
        }
        finally
        {
            _server?.Dispose();
        }
        GC.SuppressFinalize(this);
    }

    protected static TessaryPlatformBuilder Builder(bool logsIn = true) =>
        new TessaryPlatformBuilder(new TessaryPlatformOptions(shouldSkipAuthentication: !logsIn, ProjectId, PlatformEnvironment.Production))
            .WithLoggerOptions(new(PlatformLogLevel.Debug));

    /// <summary>Whether a line of that level begins so.</summary>
    protected bool HasLogged(LogLevel level, string start) =>
        _log.Any(entry => entry.Level == level && entry.Text.StartsWith(start, StringComparison.Ordinal));

    /// <summary>Ends the game and begins another with the same files, server and date. The preferences are not carried over.</summary>
    protected void Restart()
    {
        (IFiles files, DateTimeOffset now, IReadOnlyList<string> tolerated) = (Layer.Files, Game.Now, Game.Tolerated);
        Game.Dispose();
        Game = Start();
        (Layer.Files, Game.Now, Game.Tolerated, Platform) = (files, now, tolerated, null!);
        _server?.Attach();
    }

    HeadlessGame Start()
    {
        HeadlessGame game = Engine.Game.Headless(new() { LogSinks = [_log.Enqueue] });
        Layer.Application = new("Test", "com.example.test", "1.2.3", "45");
        return game;
    }
}
