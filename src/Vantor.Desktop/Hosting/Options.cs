/*
 * Turns the command line into one immutable record that says how the game is to start. Parse takes
 * the words from a queue, an option's name first and then its value if it has one, and replaces
 * the record with a changed copy at each option. The Read methods return null for text they
 * refuse, which Parse turns into a CannotPlayException naming the option and what it needs.
 * Whether options fit together is checked once all words are read.
 */
using System.Globalization;
using System.Net;
using KVR.Modules.QualitySettings;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Hosting;

/// <summary>What the command line asks for.</summary>
sealed record Options
{
    public const string Usage = """
        Without options the game starts. F11 switches to full screen and back.

          --quality low|medium|high   in place of what the game chooses for this machine
          --size WIDTHxHEIGHT         of the window, in pixels
          --data FOLDER               for saves, settings and the log
          --scenes                    lists the scenes that open alone
          --scene NAME                opens one of them, with a hero who is never saved
          --server HOST:PORT          gives that scene a connection to a game server
          --picture FILE.png          saves a picture and closes
          --after SECONDS             of play before the picture or the measuring; 1 unless given
          --measure FRAMES            prints how fast the game starts and draws, and closes
        """;

    public bool WantsHelp { get; private init; }
    public bool ListsScenes { get; private init; }
    public string? Scene { get; private init; }
    public DnsEndPoint? Server { get; private init; }
    public string? Picture { get; private init; }
    /// <summary>
    /// Zero is allowed, but ReadSeconds refuses negative, infinite and NaN values.
    /// </summary>
    public float After { get; private init; } = 1;
    public int? MeasuredFrames { get; private init; }
    public SimpleQuality? Quality { get; private init; }
    public PixelSize? Size { get; private init; }
    public string? DataFolder { get; private init; }

    /// <summary>Whether somebody sits in front of the window.</summary>
    public bool IsPlayed => Picture is null && MeasuredFrames is null;

    public static Options Parse(IEnumerable<string> arguments)
    {
        var words = new Queue<string>(arguments);
        var options = new Options();
        while (words.TryDequeue(out string? name))
        {
            // An option given twice keeps its last value, since each copy overwrites the one
            // before.
            options = name switch
            {
                "--help" or "-h" => options with { WantsHelp = true },
                "--scenes" => options with { ListsScenes = true },
                "--scene" => options with { Scene = Value() },
                "--server" => options with { Server = ReadServer(Value()) ?? throw Needs("an address such as localhost:3250") },
                "--data" => options with { DataFolder = Value() },
                "--picture" => options with { Picture = ReadPicture(Value()) ?? throw Needs("a file ending in .png") },
                "--after" => options with { After = ReadSeconds(Value()) ?? throw Needs("seconds") },
                "--measure" => options with { MeasuredFrames = ReadCount(Value()) ?? throw Needs("a number of frames") },
                "--quality" => options with { Quality = ReadQuality(Value()) ?? throw Needs("low, medium or high") },
                "--size" => options with { Size = ReadSize(Value()) ?? throw Needs("a size such as 1280x720") },
                _ => throw new CannotPlayException($"There is no option '{name}'. '--help' lists them."),
            };

            // Dequeues the word after the name, so the loop next sees the word after that.
            string Value() => words.TryDequeue(out string? value) ? value : throw Needs("a value");

            CannotPlayException Needs(string what) => new($"'{name}' needs {what}.");
        }
        // Checked after the loop, so '--server' may come before or after '--scene'.
        return options is { Server: not null, Scene: null } ? throw new CannotPlayException("'--server' needs a '--scene'.") : options;
    }

    /// <summary>
    /// The invariant culture makes "0.5" mean a half whatever the system's language. Text that is
    /// malformed or out of T's range gives null.
    /// </summary>
    static T? Number<T>(string text) where T : struct, IParsable<T> => T.TryParse(text, CultureInfo.InvariantCulture, out T number) ? number : null;

    /// <summary>
    /// The comparison is case-sensitive: "a.PNG" is refused.
    /// </summary>
    static string? ReadPicture(string text) => Path.GetExtension(text) == ".png" ? text : null;

    /// <summary>
    /// Exactly one colon is accepted, so an IPv6 address is refused. The ushort caps the port:
    /// "localhost:65536" overflows to null, and port 0 fails the pattern.
    /// </summary>
    static DnsEndPoint? ReadServer(string text) =>
        text.Split(':') is [{ Length: > 0 } host, var digits] && Number<ushort>(digits) is > 0 and var port ? new(host, port) : null;

    static float? ReadSeconds(string text) => Number<float>(text) is >= 0 and < float.PositiveInfinity and var seconds ? seconds : null;

    static int? ReadCount(string text) => Number<int>(text) is > 0 and var count ? count : null;

    /// <summary>
    /// Enum.TryParse also accepts numbers and comma-separated lists; the letter check keeps out "1"
    /// or "low,high".
    /// </summary>
    static SimpleQuality? ReadQuality(string text) =>
        text.All(char.IsLetter) && Enum.TryParse(text, ignoreCase: true, out SimpleQuality tier) ? tier : null;

    /// <summary>
    /// "1280x720" splits into 1280 and 720. A side that isn't a number becomes null and fails the
    /// pattern, as do a third part and a side outside 1 to 8192.
    /// </summary>
    static PixelSize? ReadSize(string text) =>
        text.Split('x').Select(Number<int>).ToArray() is [> 0 and <= 8192 and int width, > 0 and <= 8192 and int height] ? new(width, height) : null;
}
