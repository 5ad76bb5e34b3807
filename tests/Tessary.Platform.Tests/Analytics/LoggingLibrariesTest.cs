using Tessary.Platform.Desktop;

namespace Tessary.Platform.Tests.Analytics;

/// <summary>A test that reads what the desktop's libraries write into the local log.</summary>
public abstract class LoggingLibrariesTest : PlatformTest
{
    readonly List<LocalLogLine> _lines = [];

    protected LoggingLibrariesTest() => Layer.Log.Written += _lines.Add;

    /// <summary>Builds the platform, which doesn't log in.</summary>
    protected TessaryPlatform Build(Func<TessaryPlatformBuilder, TessaryPlatformBuilder> options) =>
        Platform = (TessaryPlatform)options(Builder(logsIn: false)).Build();

    /// <summary>What a library has written since this was last asked, such as "event Bought item=rope".</summary>
    protected List<string> TakeLines(string source = "analytics")
    {
        List<string> taken = [.. _lines.Where(line => line.Source == source).Select(line => $"{new RecordedEvent(line.What, line.Fields)}")];
        _lines.RemoveAll(line => line.Source == source);
        return taken;
    }
}
