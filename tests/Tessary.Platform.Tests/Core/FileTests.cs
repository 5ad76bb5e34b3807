/*
 * Checks the file store, shipped JSON, the local log and date text against a real temporary
 * folder. The constructor starts a headless game on that folder. FilePersistency and the log
 * answer to their callers at once while the disk may lag behind, so tests that look at raw files
 * first dispose the game, which completes the writing. Reads through the store need no such wait.
 */
using System.Text;
using System.Text.Json.Serialization;
using Tessary.Persistency;
using Tessary.Persistency.Exceptions;
using Tessary.Platform.Desktop;
using Tessary.Platform.Serialization;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.Tests.Core;

public sealed class FileTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    readonly HeadlessGame _game;

    public FileTests() => _game = Game.Headless(new() { DataFolder = _folder, ContentFolder = _folder });

    public void Dispose()
    {
        // The game goes first, as it may still be writing into the folder. Tests that ended it
        // themselves come through here again, so a second Dispose has to be harmless.
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_store_keeps_one_object_in_a_file_that_only_its_owner_can_read()
    {
        var store = new FilePersistency(_folder, new JsonSerializer());
        string path = Path.Combine(_folder, "a.json");
        Assert.Null(store.Read<Box>("a.json"));

        store.Write("a.json", new Box(new Coin(1), "a longer text that must not show through"));
        // Shorter than the first object: writing over the old file without cutting it would leave
        // the tail of the long label behind.
        store.Write("a.json", new Box(new Coin(7), null));
        Assert.Equal(new Box(new Coin(7), null), store.Read<Box>("a.json"));

        _game.Dispose();   // only now the disk must have it all
        Assert.Equal("""{"Content":{"A":7},"Label":null}""", File.ReadAllText(path));
        // Nothing but the document may remain, so a helper file used while writing must be gone by
        // now.
        Assert.Equal([path], Directory.GetFiles(_folder));
        // Unix file modes cannot be read on Windows, where the call throws.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(path));

        store.Delete("a.json");
        // Deleting in a folder that does not exist passes quietly, while writing there throws and
        // creates no folder.
        store.Delete("missing/a.json");
        Assert.Empty(Directory.GetFiles(_folder));
        Assert.Throws<DirectoryNotFoundException>(() => store.Write("missing/a.json", 1));
    }

    [Fact]
    public void What_is_written_or_deleted_counts_at_once_and_stays_so_whatever_the_disk_is_still_busy_with()
    {
        var store = new FilePersistency(_folder, new JsonSerializer());
        string[] names = [.. Enumerable.Range(0, 10).Select(number => $"{number}.json")];
        for (int round = 0; round < 20; round++)
        {
            foreach (string name in names)
            {
                store.Write(name, new Coin(round));
                // Even rounds keep the file and odd rounds delete it. The read right after must
                // agree, even if the disk still has earlier rounds to work off. Round 19 is odd,
                // so all ten files end up deleted.
                if (round % 2 == 1)
                    store.Delete(name);
                Assert.Equal(round % 2 == 1 ? null : new Coin(round), store.Read<Coin>(name));
            }
        }
        // A write after the last deletion must win: 3.json is the one file left at the end.
        store.Write(names[3], new Coin(3));

        _game.Dispose();

        Assert.Equal([Path.Combine(_folder, names[3])], Directory.GetFiles(_folder));
        Assert.Equal("""{"A":3}""", File.ReadAllText(Path.Combine(_folder, names[3])));
    }

    [Fact]
    public void A_write_that_the_disk_refuses_costs_nothing_that_it_has_just_accepted()
    {
        var store = new FilePersistency(_folder, new JsonSerializer());
        string path = Path.Combine(_folder, "a.json");
        store.Write("a.json", new Coin(1));
        Directory.CreateDirectory($"{path}..next");   // it stands in the way

        // The refusal has to reach the caller of Write itself, not surface later, and the first
        // coin, perhaps not yet on disk, must survive it.
        Assert.Throws<UnauthorizedAccessException>(() => store.Write("a.json", new Coin(2)));

        Assert.Equal(new Coin(1), store.Read<Coin>("a.json"));
        _game.Dispose();
        Assert.Equal("""{"A":1}""", File.ReadAllText(path));
    }

    /// <summary>
    /// Such names are what a write of "season" might pick for a helper file. The store appends
    /// "..next" with two dots, so "season..next" meets neither of them.
    /// </summary>
    [Theory]
    [InlineData("season.new")]
    [InlineData("season.next")]
    public void A_write_spares_the_document_whose_name_goes_on(string name)
    {
        var store = new FilePersistency(_folder, new JsonSerializer());
        store.Write(name, new Coin(1));

        store.Write("season", new Coin(2));

        _game.Dispose();
        Assert.Equal("""{"A":1}""", File.ReadAllText(Path.Combine(_folder, name)));
        Assert.Equal("""{"A":2}""", File.ReadAllText(Path.Combine(_folder, "season")));
    }

    [Fact]
    public void A_torn_file_reads_as_missing_and_is_kept_under_another_name()
    {
        string path = Path.Combine(_folder, "a.json");
        File.WriteAllText(path, """{"Content":{"A""");

        // Here the store's path is the file itself, so Read takes no name.
        Assert.Null(new FilePersistency(path, new JsonSerializer()).Read<Box>());
        Assert.Equal([$"{path}.unreadable-1"], Directory.GetFiles(_folder));
    }

    /// <summary>
    /// An empty path and one with a null character are both refused in the constructor, before any
    /// file is touched. The message goes on with the serializer's type name, hence the comparison
    /// of its start.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("a\0b")]
    public void A_store_needs_a_path(string path) => Assert.StartsWith(
        $"Error trying to create new FilePersistency with parameters: filepath: `{path}`, serializer: `Tessary.",
        Assert.Throws<InvalidFilePersistencyParametersException>(() => new FilePersistency(path, new JsonSerializer())).Message,
        StringComparison.Ordinal);

    [Fact]
    public void Shipped_json_is_base64_and_a_broken_source_gives_way_to_the_next()
    {
        Assert.False(JsonFileUtils.TryLoadFromAllSources("coin.json", "COIN", out Coin? coin));
        Directory.CreateDirectory(Path.Combine(_folder, "StreamingAssets"));
        // Plain JSON is not valid base64, so this source fails and coin.txt has to supply the
        // coin, 1 and not 2. The lower-case "a" still fills A.
        File.WriteAllText(Path.Combine(_folder, "StreamingAssets", "coin.json"), """{"a":2}""");
        File.WriteAllText(Path.Combine(_folder, "coin.txt"), Encoding.UTF8.ToBase64("""{"a":1}"""));

        Assert.True(JsonFileUtils.TryLoadFromAllSources("coin.json", "COIN", out coin));

        Assert.Equal(new(1), coin);
        // The broken source was logged as an error, which the headless game throws at its next
        // frame.
        Assert.Throws<LoggedErrorException>(_game.RunFrame);
    }

    [Fact]
    public void The_local_log_is_whole_when_the_game_has_ended()
    {
        for (int i = 0; i < 200; i++)
            DesktopLayer.Current.Log.Write("analytics", "event", [new("n", $"{i}"), new("who", "Zoë\n"), new("none", null)]);
        _game.Dispose();

        string[] lines = File.ReadAllLines(Path.Combine(_folder, LocalLog.FileName));

        Assert.Equal(200, lines.Length);
        // The line break in "Zoë\n" is escaped, which keeps each event on one line; unescaped, the
        // count above would not be 200. A null field is written as null and not dropped.
        Assert.Equal(
            """{"Time":"2030-01-01T12:00:00+00:00","Source":"analytics","What":"event","Fields":{"n":"199","who":"Zoë\n","none":null}}""",
            lines[^1]);
    }

    /// <summary>
    /// 19:05:09.750 at +02:00 becomes 17:05:09Z: the fraction is cut off, not rounded up to 10.
    /// </summary>
    [Fact]
    public void Dates_are_written_in_universal_time_and_lose_their_fractions() =>
        Assert.Equal("2024-03-01T17:05:09Z", new DateTimeOffset(2024, 3, 1, 19, 5, 9, 750, TimeSpan.FromHours(2)).ToISO8601String());

    interface IContent;

    sealed record Coin(int A) : IContent;

    /// <summary>
    /// An interface cannot be created when reading, so the converter names Coin as the type to use.
    /// The record's equality then lets a Box be compared after a round trip.
    /// </summary>
    sealed record Box([property: JsonConverter(typeof(ConcreteConverter<Coin>))] IContent Content, string? Label);
}
