using System.Diagnostics;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Saving;
using Vantor.Prototypes;

namespace Vantor.Tests.Hero;

/// <summary>The save on a real disk, and all that can happen to it there.</summary>
public sealed class SaveFileTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("vantor-").FullName;

    string SavePath => Path.Combine(_folder, "preferences.json");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Whichever_byte_is_damaged_at_most_the_last_save_is_lost()
    {
        SaveTwice();
        byte[] save = File.ReadAllBytes(SavePath), backup = File.ReadAllBytes(SafeFile.BackupOf(SavePath));
        var random = new Random(1);

        for (int trial = 0; trial < 150; trial++)
        {
            byte[] damaged = [.. save];
            int place = random.Next(save.Length);
            damaged[place] ^= (byte)(1 << random.Next(8));
            File.WriteAllBytes(SavePath, trial % 10 == 0 ? save[..place] : damaged);
            File.WriteAllBytes(SafeFile.BackupOf(SavePath), backup);

            using HeadlessGame game = Start(_folder);

            (int, SaveTrouble)[] harmless = [(1, SaveTrouble.BackupLoaded), (2, SaveTrouble.None)];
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
        PlayerState.SaveState();

        Assert.Equal((0, SaveTrouble.HeroPutAside), (PlayerState.CharacterData.Coins, PlayerState.TakeTrouble()));
        Assert.Equal(["?", "!"], game.Preferences.PutAside.Select(File.ReadAllText));
        Assert.EndsWith(game.Preferences.PutAside[0], SaveTrouble.HeroPutAside.GetText()!.Replace("\n", ""));
    }

    [Fact]
    public void On_a_full_disk_the_game_goes_on_says_so_once_and_catches_up()
    {
        SaveTwice();
        using HeadlessGame game = Start(_folder);
        byte[] before = File.ReadAllBytes(SavePath);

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
            before = File.ReadAllBytes(SavePath);
        }

        using HeadlessGame next = Start(_folder);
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
        foreach (string path in files.Where(path => !path.Contains("quest_texts")))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(content, path))!);
            File.WriteAllBytes(Path.Combine(content, path), shipped.Bytes(path));
        }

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
                int confirmed = KillWhileSaving(folder, after: TimeSpan.FromMilliseconds(random.NextDouble() * 40));

                using HeadlessGame game = Start(folder);
                int step = PlayerState.CharacterData.Coins;
                Assert.InRange(step, confirmed, confirmed + 1);
                Assert.Equal((step, step), (PlayerState.CharacterData.ShopRollsCount, PlayerState.Baits.Values.Sum()));
                Assert.Equal(SaveTrouble.None, PlayerState.TakeTrouble());
            }
        });
    }

    static HeadlessGame Start(string folder) =>
        Game.Headless(TestScenes.Setup with { DataFolder = folder, Start = [_ => PlayerState.InitialiseWithPlayerPrefs(Saver.Key)] });

    /// <summary>Returns the last step that the process had reported as saved.</summary>
    static int KillWhileSaving(string folder, TimeSpan after)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Saver).Assembly.Location, folder]) { RedirectStandardOutput = true };
        using Process saver = Process.Start(start)!;
        string? first = saver.StandardOutput.ReadLine();
        Thread.Sleep(after);
        Assert.False(saver.HasExited, "The process ended by itself.");
        saver.Kill();
        saver.WaitForExit();
        return $"{first}\n{saver.StandardOutput.ReadToEnd()}".Split('\n', StringSplitOptions.RemoveEmptyEntries).Max(int.Parse);
    }

    static void Earn()
    {
        PlayerState.CharacterData.AddCoins(1, "Test");
        PlayerState.SaveState();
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
