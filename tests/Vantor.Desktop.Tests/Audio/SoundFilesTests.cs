/*
 * Tests how sound names become files: the choice among numbered variants, the answer to a missing
 * name, and the refusal of damaged data. The tests use the shipped content, except that the last
 * also writes a damaged copy into a temporary folder. Where a refusal is expected, a log sink
 * collects the entries, so that exactly one report can be asserted.
 */
using Vantor.Desktop.Audio;

namespace Vantor.Desktop.Tests.Audio;

public class SoundFilesTests
{
    [Fact]
    public void Steps_take_all_their_variants_but_none_twice_in_a_row()
    {
        var files = new SoundFiles(new(new GameSetup().ContentFolder));

        string?[] steps = [.. Enumerable.Range(0, 100).Select(_ => Path.GetFileName(files.Effect("footstep")))];

        // A hundred draws make it all but certain that a random choice has shown each variant.
        Assert.Equal(["footstep_1.ogg", "footstep_2.ogg", "footstep_3.ogg"], steps.Distinct().Order());
        // Zipping the list with itself, shifted by one, pairs each step with its successor.
        Assert.DoesNotContain(steps.Zip(steps.Skip(1)), pair => pair.First == pair.Second);
        Assert.Equal(files.Effect("coin"), files.Effect("coin"));
    }

    [Fact]
    public void The_first_music_of_a_game_is_any_of_its_pieces()
    {
        var content = new Assets(new GameSetup().ContentFolder);

        // Each draw needs a new SoundFiles, as only its first choice is in question.
        IEnumerable<string?> first = Enumerable.Range(0, 40).Select(_ => Path.GetFileName(new SoundFiles(content).Music("Music_City")));

        Assert.Equal(["Music_City_1.ogg", "Music_City_2.ogg"], first.Distinct().Order());
    }

    [Fact]
    public void A_name_without_a_file_is_silent_and_reported_once()
    {
        List<LogEntry> log = [];
        using var game = new Game(new() { LogSinks = [log.Add] });
        var files = new SoundFiles(game.Assets);

        // The second call runs because the first gives null, so the name is asked for twice and
        // must still leave a single entry.
        Assert.Null(files.Effect("kazoo") ?? files.Effect("kazoo"));

        Assert.Contains("kazoo", Assert.Single(log).Text);
    }

    [Fact]
    public void All_shipped_sounds_are_whole_and_one_with_a_changed_byte_is_not_played()
    {
        var content = new Assets(new GameSetup().ContentFolder);
        Assert.All(content.List("", "*.ogg"), file => Assert.True(OggFile.IsWhole(content.Bytes(file))));
        DirectoryInfo folder = Directory.CreateTempSubdirectory();
        byte[] music = content.Bytes("music/Music_City_1.ogg");
        // Nothing at all, a mere beginning, and a file that lacks only its last byte must each be
        // refused.
        Assert.All([[], music[..20], music[..^1]], (byte[] cut) => Assert.False(OggFile.IsWhole(cut)));
        // Flips one bit in the middle and leaves the length alone, so only a check of the content
        // can notice it.
        music[music.Length / 2] ^= 1;
        File.WriteAllBytes(Path.Combine(folder.CreateSubdirectory("music").FullName, "tune.ogg"), music);
        List<LogEntry> log = [];
        using var game = new Game(new() { ContentFolder = folder.FullName, LogSinks = [log.Add] });

        Assert.Null(new SoundFiles(game.Assets).Music("tune"));

        Assert.Contains("music/tune.ogg", Assert.Single(log).Text);
        folder.Delete(recursive: true);
    }
}
