namespace Tessary.Platform.Desktop;

/// <summary>
/// What a phone's libraries would send away, as lines of JSON in the data folder. It never throws and never waits for the disk.
/// Tokens of the player and passwords don't belong here.
/// </summary>
public sealed class LocalLog
{
    public const string FileName = "platform-log.jsonl";

    readonly TimeProvider _clock;
    readonly RollingFile? _file;

    internal LocalLog(Game game)
    {
        _clock = game.Clock;
        if (game.DataFolder is { } folder)
        {
            _file = new(Path.Combine(folder, FileName));
            game.Ended += _file.Flush;
        }
    }

    /// <summary>Tells of each line, also in a game that has no file for them.</summary>
    public event Action<LocalLogLine>? Written;

    /// <param name="source">The library that speaks, such as "analytics".</param>
    /// <param name="what">What it was asked to do, such as "event".</param>
    public void Write(string source, string what, IEnumerable<KeyValuePair<string, string?>>? fields = null)
    {
        if (_file is null && Written is null)
            return;
        OrderedDictionary<string, string?> copy = [];
        foreach ((string key, string? value) in fields ?? [])
            copy[key] = value;

        var line = new LocalLogLine(_clock.GetUtcNow(), source, what, copy);
        _file?.Append(line.ToJson());
        Written?.Invoke(line);
    }
}
