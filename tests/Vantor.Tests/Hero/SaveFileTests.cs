/*
 * Runs the save through real files in a temporary folder. Most tests begin with SaveTwice, after
 * which the save holds a hero with 2 coins and the backup one with 1; then they damage, block or
 * kill something, start a game on the same folder through Start, and read the coins and the
 * trouble. The coins tell what was loaded: 2 from the save, 1 from the backup, 0 for a new hero.
 * PlayerState is static and speaks for the running game, and TakeTrouble hands out a trouble once,
 * so the order of the reads matters.
 */
using System.Diagnostics;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Saving;
using Vantor.Prototypes;

namespace Vantor.Tests.Hero;

/// <summary>The save on a real disk, and all that can happen to it there.</summary>
public sealed class SaveFileTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no two cases share a folder, and Dispose
    /// removes it afterwards.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("vantor-").FullName;

    string SavePath => Path.Combine(_folder, "preferences.json");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Whichever_byte_is_damaged_at_most_the_last_save_is_lost()
    {
        SaveTwice();
        byte[] save = File.ReadAllBytes(SavePath), backup = File.ReadAllBytes(SafeFile.BackupOf(SavePath));
        // The fixed seed repeats the same choices on every run, so a failing trial can be found
        // again.
        var random = new Random(1);

        for (int trial = 0; trial < 150; trial++)
        {
            byte[] damaged = [.. save];
            int place = random.Next(save.Length);
            // Flips a single bit: if 3 is drawn, 1 << 3 is 8, and a byte 0x41 becomes 0x49.
            damaged[place] ^= (byte)(1 << random.Next(8));
            // Trials 0, 10, 20 and so on cut the file off at the place instead of flipping a bit
            // there; place 0 leaves an empty file.
            File.WriteAllBytes(SavePath, trial % 10 == 0 ? save[..place] : damaged);
            // Written anew for each trial, since the game of the trial before may have changed it.
            File.WriteAllBytes(SafeFile.BackupOf(SavePath), backup);

            using HeadlessGame game = Start(_folder);

            (int, SaveTrouble)[] harmless = [(1, SaveTrouble.BackupLoaded), (2, SaveTrouble.None)];
            // The trouble must match the coins: 1 coin without a notice, or 2 coins with one,
            // would fail as well.
            Assert.Contains((PlayerState.CharacterData.Coins, PlayerState.TakeTrouble()), harmless);
        }
    }

    [Fact]
    public void With_the_backup_damaged_too_both_are_kept_and_the_player_is_told()
    {
        SaveTwice();
        File.WriteAllText(SavePath, "?");
        File.WriteAllText(SafeFile.BackupOf(SavePath), "!");

        using HeadlessGame game = Start(_folder);
        // One more save after the loss, which must not touch the two files that were put aside.
        PlayerState.SaveState();

        Assert.Equal((0, SaveTrouble.HeroPutAside), (PlayerState.CharacterData.Coins, PlayerState.TakeTrouble()));
        // The save comes first and the backup second; their different contents prove the order.
        Assert.Equal(["?", "!"], game.Preferences.PutAside.Select(File.ReadAllText));
        // The notice ends with the path of the first file. Line breaks are taken out before
        // comparing, because one may fall inside the path.
        Assert.EndsWith(game.Preferences.PutAside[0], SaveTrouble.HeroPutAside.GetText()!.Replace("\n", ""));
    }

    /// <summary>
    /// The first three cases spoil one half inside a file that is otherwise in order; null replaces
    /// the whole file.
    /// </summary>
    [Theory]
    [InlineData("_characterData", "{\"Coins\":null}")]
    [InlineData("_inventory", "{\"_pets\":[null]}")]
    [InlineData("_inventory", "")]
    [InlineData(null, "{}")]
    public void A_hero_who_cannot_be_read_comes_from_the_backup_whoever_has_saved_before(string? half, string spoilt)
    {
        SaveTwice();
        if (half is null)
            File.WriteAllText(SavePath, spoilt);
        else
            Store(Saver.Key + half, spoilt);
        // Here, and again in SaveClockTwice, someone saves before the hero has been read. The
        // backup must still hold the hero with 1 coin after that.
        Store("clock", "of a start that got no further");

        using (HeadlessGame game = Start(_folder, before: SaveClockTwice))
        {
            Assert.Equal((1, SaveTrouble.BackupLoaded), (PlayerState.CharacterData.Coins, PlayerState.TakeTrouble()));
            Assert.Equal(half is null ? "" : spoilt, new Preferences(Assert.Single(game.Preferences.PutAside)).Text(Saver.Key + half));
        }

        using HeadlessGame next = Start(_folder);
        // This start does not save the clock, so the 2 must come from the disk: what others saved
        // during the recovery has survived beside the recovered hero.
        Assert.Equal((1, SaveTrouble.None, 2), (PlayerState.CharacterData.Coins, PlayerState.TakeTrouble(), next.Preferences.Number("clock")));
    }

    [Fact]
    public void A_backup_whose_hero_cannot_be_read_either_is_kept_and_the_notice_waits_for_the_player()
    {
        SaveTwice();
        Store(Saver.Key + "_characterData", "{\"Coins\":null}");
        File.Copy(SavePath, SafeFile.BackupOf(SavePath), overwrite: true);
        // Read from the save, which has just been copied over the backup, so the text is the same.
        string backup = File.ReadAllText(SavePath);

        using (HeadlessGame game = Start(_folder))
        {
            game.Tolerated = [nameof(PlayerState)];
            // Two saves while nobody takes the trouble. The game then ends with its notice unread,
            // and the next one must still give it.
            Earn();
            Earn();
        }

        using HeadlessGame next = Start(_folder);
        Assert.Equal(SaveTrouble.HeroPutAside, PlayerState.TakeTrouble());
        // The path is the last paragraph of the notice, after the final blank line.
        Assert.Equal(backup, File.ReadAllText(SaveTrouble.HeroPutAside.GetText()!.Split("\n\n")[^1].Replace("\n", "")));
    }

    [Fact]
    public void What_others_have_saved_is_no_hero_and_no_damage()
    {
        for (int starts = 0; starts < 2; starts++)
        {
            using HeadlessGame game = Start(_folder, before: SaveClockTwice);
            Assert.Equal((0, SaveTrouble.None), (PlayerState.CharacterData.Coins, PlayerState.TakeTrouble()));
        }

        // The clock was saved four times in the two starts, yet neither a backup nor a file put
        // aside may appear.
        Assert.Equal([SavePath], Directory.GetFiles(_folder));
    }

    [Fact]
    public void Who_saves_in_the_middle_of_a_change_writes_none_of_it_and_leaves_the_backup()
    {
        SaveTwice();
        string hero = new Preferences(SavePath).Text(Saver.Key + "_characterData"), backup = File.ReadAllText(SafeFile.BackupOf(SavePath));
        using HeadlessGame game = Start(_folder);

        // Earn asks for a save inside the change, which is held back, while the clock goes to the
        // file at once. The file must show clock 2 beside the hero from before the change.
        PlayerState.SaveAsOne(() =>
        {
            Earn();
            SaveClockTwice(game);

            var file = new Preferences(SavePath);
            Assert.Equal((2, hero), (file.Number("clock"), file.Text(Saver.Key + "_characterData")));
            Assert.Equal(backup, File.ReadAllText(SafeFile.BackupOf(SavePath)));
        });
    }

    [Fact]
    public void A_deleted_hero_does_not_come_back_from_the_backup()
    {
        SaveTwice();
        using (Start(_folder))
            PlayerState.ClearPersistedData();

        using HeadlessGame next = Start(_folder);

        Assert.Equal((0, SaveTrouble.None), (PlayerState.CharacterData.Coins, PlayerState.TakeTrouble()));
    }

    [Fact]
    public void A_refused_save_is_tried_again_within_seconds()
    {
        using HeadlessGame game = Start(_folder);
        FileSystemInfo obstacle = BlockWriting();
        Earn();
        // Writing is still blocked in these seconds, so any further attempt meets the obstacle
        // too.
        game.Run(seconds: 10);

        obstacle.Delete();
        // Nobody asks for a save any more; the game has to repeat the refused one by itself.
        game.Run(seconds: 5);

        // The comma ends the number, so that 10 coins would not pass for 1.
        Assert.Contains("\"Coins\":1,", new Preferences(SavePath).Text(Saver.Key + "_characterData"));
    }

    [Fact]
    public void On_a_full_disk_the_game_goes_on_says_so_once_and_catches_up()
    {
        SaveTwice();
        using HeadlessGame game = Start(_folder);
        byte[] before = File.ReadAllBytes(SavePath);

        // The second outage shows that the notice, given once in the first, comes again after a
        // save has succeeded in between.
        for (int outage = 0; outage < 2; outage++)
        {
            FileSystemInfo obstacle = BlockWriting();
            Earn();
            Assert.Equal(SaveTrouble.CannotWrite, PlayerState.TakeTrouble());
            Earn();
            Assert.Equal(SaveTrouble.None, PlayerState.TakeTrouble());
            Assert.Equal(before, File.ReadAllBytes(SavePath));

            obstacle.Delete();
            Earn();
            // The save has caught up, and its new content is what the next outage must leave
            // unchanged.
            before = File.ReadAllBytes(SavePath);
        }

        using HeadlessGame next = Start(_folder);
        // SaveTwice gives 2 coins and each outage 3, so 2 + 2 * 3 = 8, including those earned
        // while nothing could be written.
        Assert.Equal(8, PlayerState.CharacterData.Coins);
    }

    [Fact]
    public void A_table_that_cannot_be_read_is_not_blamed_on_the_save()
    {
        using (Start(_folder))
            PlayerState.SaveAsOne(() => PlayerState.CharacterData.AddQuestToLog(QuestCollection.FromCSV()[0], allowDifficulties: false));
        string save = File.ReadAllText(SavePath), content = Path.Combine(_folder, "content");
        var shipped = new Assets(TestScenes.Setup.ContentFolder);
        string[] files = [.. shipped.List("GameData"), .. shipped.List("Tuning"), "names.json"];
        // The copied content lacks the quest texts, so the quest in the save cannot be looked up.
        foreach (string path in files.Where(path => !path.Contains("quest_texts")))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(content, path))!);
            File.WriteAllBytes(Path.Combine(content, path), shipped.Bytes(path));
        }

        // Started without the loading step that Start adds, so that the load happens here, where
        // its exception can be caught.
        using (Game.Headless(new() { DataFolder = _folder, ContentFolder = content }))
            Assert.Throws<BrokenContentException>(() => PlayerState.InitialiseWithPlayerPrefs(Saver.Key));

        Assert.Equal(save, File.ReadAllText(SavePath));
    }

    [Fact]
    public void A_hundred_kills_at_random_moments_lose_nothing()
    {
        const int Heroes = 4, KillsEach = 25;

        Parallel.For(0, Heroes, number =>
        {
            string folder = Path.Combine(_folder, $"hero-{number}");
            var random = new Random(number);
            for (int kill = 0; kill < KillsEach; kill++)
            {
                // The folder stays the same from one kill to the next, and the kill falls up to 40
                // milliseconds after the first report.
                int confirmed = KillWhileSaving(folder, after: TimeSpan.FromMilliseconds(random.NextDouble() * 40));

                using HeadlessGame game = Start(folder);
                int step = PlayerState.CharacterData.Coins;
                // The process may have saved one step more than it could report before it was
                // killed. Fewer coins than confirmed would mean that a reported save was lost.
                Assert.InRange(step, confirmed, confirmed + 1);
                // The numbers lie in different places of the save, so a mixture of two steps would
                // show as a difference.
                Assert.Equal((step, step), (PlayerState.CharacterData.ShopRollsCount, PlayerState.Baits.Values.Sum()));
                Assert.Equal(SaveTrouble.None, PlayerState.TakeTrouble());
            }
        });
    }

    /// <summary>
    /// The steps run in order, so before acts on a game whose hero has not been loaded yet.
    /// </summary>
    static HeadlessGame Start(string folder, Action<Game>? before = null) => Game.Headless(TestScenes.Setup with
    {
        DataFolder = folder,
        Start = [game => before?.Invoke(game), _ => PlayerState.InitialiseWithPlayerPrefs(Saver.Key)],
    });

    /// <summary>As a service does, which knows nothing of the hero.</summary>
    static void SaveClockTwice(Game game)
    {
        // Two saves in a row would push the good hero out of both the file and the backup, if a
        // save by others moved the backup on.
        foreach (int time in (int[])[1, 2])
        {
            game.Preferences.Set("clock", time);
            game.Preferences.Save();
        }
    }

    /// <summary>Returns the last step that the process had reported as saved.</summary>
    static int KillWhileSaving(string folder, TimeSpan after)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Saver).Assembly.Location, folder]) { RedirectStandardOutput = true };
        using Process saver = Process.Start(start)!;
        // Blocks until the process has reported a step, so that the delay does not run out while
        // it is still starting.
        string? first = saver.StandardOutput.ReadLine();
        Thread.Sleep(after);
        Assert.False(saver.HasExited, "The process ended by itself.");
        saver.Kill();
        saver.WaitForExit();
        // Lines written before the kill can still wait in the pipe. With 3 read first and 4 and 5
        // left over, the result is 5.
        return $"{first}\n{saver.StandardOutput.ReadToEnd()}".Split('\n', StringSplitOptions.RemoveEmptyEntries).Max(int.Parse);
    }

    static void Earn()
    {
        PlayerState.CharacterData.AddCoins(1, "Test");
        PlayerState.SaveState();
    }

    /// <summary>Under a right checksum.</summary>
    void Store(string name, string value)
    {
        var file = new Preferences(SavePath);
        file.Set(name, value);
        file.Save();
    }

    void SaveTwice()
    {
        using HeadlessGame game = Start(_folder);
        Earn();
        Earn();
    }

    /// <summary>Where the system has a device that is always full, the draft goes there; elsewhere a folder stands in its way.</summary>
    FileSystemInfo BlockWriting() =>
        File.Exists("/dev/full") ? File.CreateSymbolicLink($"{SavePath}.new", "/dev/full") : Directory.CreateDirectory($"{SavePath}.new");
}
