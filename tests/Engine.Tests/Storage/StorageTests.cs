/*
 * Checks preferences, folder locks, content and log files on a real disk, in a temporary folder
 * made for each test case and deleted after it. A save is written to a file ending in .new and
 * then renamed into place, while the save before it is kept as a backup. Tests damage or block
 * these files by hand and open new Preferences on the same path to see what a next start would
 * find.
 */
namespace Engine.Tests;

/// <summary>The player's files and the game's.</summary>
public sealed class StorageTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("vantor-").FullName;

    string SavePath => Path.Combine(_folder, "preferences.json");

    /// <summary>
    /// Throws if the folder is missing, so a test that deletes it relies on the game to bring it
    /// back.
    /// </summary>
    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void What_a_game_has_set_is_there_at_the_next_start()
    {
        // Holds quotes, a backslash, a line break and a letter beyond ASCII, and the key looks
        // like a path. The debt below does not fit into 32 bits.
        const string Odd = "{\"name\":\"Zoë\\\"}\n";
        using (HeadlessGame game = Game.Headless(new() { DataFolder = _folder }))
        {
            game.Preferences.Set("../hero [1]", Odd);
            game.Preferences.Set("debt", -5_000_000_000);
        }

        // Nobody called Save: disposing of the game has written the file.
        var again = new Preferences(SavePath);

        Assert.Equal(Odd, again.Text("../hero [1]"));
        Assert.Equal(-5_000_000_000, again.Number("debt"));
        Assert.Equal(7, again.Number("luck", fallback: 7));
    }

    [Fact]
    public void A_folder_that_was_deleted_under_a_game_comes_back_with_the_whole_save()
    {
        SaveCoins(1);
        // The game has changed nothing, yet on closing it must write what it had loaded, as the
        // file and its folder are gone.
        using (Game.Headless(new() { DataFolder = _folder }))
            Directory.Delete(_folder, recursive: true);

        Assert.Equal(1, new Preferences(SavePath).Number("coins"));
    }

    /// <summary>
    /// Well-formed JSON can be damaged too: null, a list, a null value or a bare number is not what
    /// a save looks like.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"coins\": \"2")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("{\"coins\": null}")]
    [InlineData("{\"coins\": 2}")]
    [InlineData("\0\0\0\0")]
    public void A_damaged_file_is_put_aside_and_its_backup_restored(string damaged)
    {
        // The second save turns the first into the backup, so a rescue brings back 1 and not 2.
        SaveCoins(1);
        SaveCoins(2);
        File.WriteAllText(SavePath, damaged);

        var rescued = new Preferences(SavePath);
        rescued.Save();

        // Exactly one file was put aside, with its content unchanged.
        Assert.Equal(damaged, File.ReadAllText(Assert.Single(rescued.PutAside)));
        Assert.Equal(1, rescued.Number("coins"));
        Assert.True(File.Exists(SavePath));
    }

    [Fact]
    public void A_changed_digit_is_damage_too()
    {
        SaveCoins(1);
        SaveCoins(2);
        // The file stays well-formed and differs in just one digit, so reading it is not enough to
        // notice. If the replacement found nothing, the result would be 2 and the test would fail.
        File.WriteAllText(SavePath, File.ReadAllText(SavePath).Replace("\"2\"", "\"3\""));

        Assert.Equal(1, new Preferences(SavePath).Number("coins"));
    }

    [Fact]
    public void A_second_damaged_file_does_not_replace_the_first()
    {
        foreach (string damaged in new[] { "one", "two" })
        {
            File.WriteAllText(SavePath, damaged);
            Assert.Single(new Preferences(SavePath).PutAside);
        }

        // GetFiles promises no order, hence the sorting. The comparison also shows that nothing
        // else is left in the folder.
        Assert.Equal(["one", "two"], Directory.GetFiles(_folder).Select(File.ReadAllText).Order());
    }

    [Fact]
    public void When_the_disk_refuses_the_old_save_stays_and_the_change_waits()
    {
        SaveCoins(1);
        var preferences = new Preferences(SavePath);
        // A directory with the name of the temporary file makes the write fail before the old save
        // is touched.
        DirectoryInfo inTheWay = Directory.CreateDirectory($"{SavePath}.new");
        preferences.Set("coins", 2);

        Assert.False(preferences.Save());
        Assert.Equal(1, new Preferences(SavePath).Number("coins"));

        inTheWay.Delete();

        // The change was kept in memory after the failure, so a second Save needs no new Set.
        Assert.True(preferences.Save());
        Assert.Equal(2, new Preferences(SavePath).Number("coins"));
    }

    [Fact]
    public void A_folder_serves_one_game_at_a_time()
    {
        // The inner call gets null while the lock is held. Disposing of the lock frees the folder
        // for the next one.
        using (FolderLock.TryTake(_folder))
            Assert.Null(FolderLock.TryTake(_folder));

        using var next = FolderLock.TryTake(_folder);

        Assert.NotNull(next);
    }

    /// <summary>
    /// Null means that somebody else holds the folder. A folder that does not exist gives an object
    /// all the same, so callers can go on.
    /// </summary>
    [Fact]
    public void A_folder_that_cannot_hold_a_lock_does_not_stop_the_game() => Assert.NotNull(FolderLock.TryTake(Path.Combine(_folder, "gone")));

    [Fact]
    public void A_write_that_was_cut_off_between_its_renames_leaves_the_save_before_it()
    {
        SaveCoins(1);
        // Recreates the moment when the old save already bears the backup's name and no file has
        // taken its place. The half-written .new file must neither be read nor get in the way of
        // the next save.
        File.Move(SavePath, SafeFile.BackupOf(SavePath));
        File.WriteAllText($"{SavePath}.new", "{\"coi");

        Assert.Equal(1, new Preferences(SavePath).Number("coins"));
        SaveCoins(2);
        Assert.Equal(2, new Preferences(SavePath).Number("coins"));
    }

    [Fact]
    public void Content_is_found_by_path_picture_name_and_type()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "art"));
        File.WriteAllText(Path.Combine(_folder, "art", "rose.jpg"), "");
        File.WriteAllText(Path.Combine(_folder, "art", "Version.txt"), "1.2");
        var assets = new Assets(_folder);

        // Paths are relative with forward slashes and sorted by character code, so the capital V
        // comes before r.
        Assert.Equal(["art/Version.txt", "art/rose.jpg"], assets.List(""));
        Assert.Equal("art/rose.jpg", assets.FindPicture("art/rose"));
        Assert.Null(assets.FindPicture("art/tulip"));
        // Load finds the file by the type that its reader returns: Version leads to
        // art/Version.txt, and a second call gives the same object. No file is named after Uri, so
        // that call throws.
        Assert.Same(assets.Load(Read), assets.Load(Read));
        Assert.Throws<FileNotFoundException>(() => assets.Load(path => new Uri(path)));

        Version Read(string path) => new(assets.Text(path));
    }

    [Theory]
    [InlineData(null, "The file 'content/rooms.json' is missing.")]
    [InlineData("[1, 2", "The file 'content/rooms.json' is damaged.")]
    [InlineData("null", "The file 'content/rooms.json' is damaged.")]
    public void Broken_content_is_named_and_remembered_even_when_another_file_led_to_it(string? rooms, string message)
    {
        File.WriteAllText(Path.Combine(_folder, "index.txt"), "rooms.json");
        if (rooms is not null)
            File.WriteAllText(Path.Combine(_folder, "rooms.json"), rooms);
        var assets = new Assets(_folder);

        // The index is fine and only leads to rooms.json, so the error must name the inner file.
        // Damage keeps the very same exception. A null in the test data means that the file is
        // never written.
        var error = Assert.Throws<BrokenContentException>(() => assets.Parse("index.txt", name => assets.Json<int[]>(name)));

        Assert.StartsWith(message, error.Message);
        Assert.Same(error, assets.Damage);
    }

    [Fact]
    public void A_damaged_font_is_refused_before_it_can_crash_the_process()
    {
        var setup = new GameSetup();
        // The second array is a copy, so flipping a bit in it leaves the whole font intact for the
        // slices below.
        byte[] whole = new Assets(setup.ContentFolder).Bytes(setup.Font), changed = [.. whole];
        changed[whole.Length / 2] ^= 1;

        Assert.All([whole[..5], whole[..100], whole[..(whole.Length / 2)], changed], file => Assert.Throws<FormatException>(() => new Font(file)));
    }

    /// <summary>
    /// The second path leads to a neighbour whose name also begins with "content", which a bare
    /// comparison of beginnings would let through. The third is rooted, and Path.Combine would drop
    /// the folder in front of it.
    /// </summary>
    [Theory]
    [InlineData("../secret")]
    [InlineData("art/../../content-of-others/secret")]
    [InlineData("/secret")]
    public void No_path_leads_out_of_the_content(string path) =>
        Assert.Throws<ArgumentException>(() => new Assets(Path.Combine(_folder, "content")).Has(path));

    [Fact]
    public void A_full_log_makes_room_and_keeps_its_predecessor()
    {
        string path = Path.Combine(_folder, "logs", "game.log");
        // Each day's name alone exceeds 5 bytes, so each new entry starts a new file. Only one
        // predecessor is kept, which is why Monday is gone.
        var log = new LogFile(path, maxBytes: 5);

        foreach (string day in new[] { "Monday", "Tuesday", "Wednesday" })
            log.Write(new(LogLevel.Info, day));
        log.Dispose();

        Assert.EndsWith("Wednesday", Assert.Single(File.ReadAllLines(path)));
        Assert.EndsWith("Tuesday", Assert.Single(File.ReadAllLines($"{path}.old")));
    }

    [Fact]
    public void Half_an_emoji_is_logged_like_any_other_letter()
    {
        string path = Path.Combine(_folder, "game.log");

        using (var log = new LogFile(path))
            log.Write(new(LogLevel.Info, "Bob \ud83d"));

        Assert.EndsWith("Bob \ufffd", Assert.Single(File.ReadAllLines(path)));
    }

    void SaveCoins(int coins)
    {
        // Loads what is there before saving, as a game would, so calls in a row leave the last
        // amount in the file and the one before it in the backup.
        var preferences = new Preferences(SavePath);
        preferences.Set("coins", coins);
        preferences.SaveAndRenewBackup();
    }
}
