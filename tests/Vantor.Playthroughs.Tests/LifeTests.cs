/*
 * Lets the bot live through long stretches of the game on a save in a temporary folder, then
 * checks the diary, the runs and the hero. Each test makes a Life over the folder _data, drives it
 * with PlayUntil until a condition holds, and asserts afterwards. The Life is also kept in _life,
 * so that Dispose can print the last page of its diary even when the test has failed. SaveHero
 * must come before the Life is made, because it leaves a prepared hero in the same folder.
 */
using Vantor.App;
using Vantor.Bot;
using Vantor.Bot.Lives;
using Vantor.Bot.Runs;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Prototypes;
using static Vantor.Hero.TutorialInstructionStep;

namespace Vantor.Playthroughs.Tests;

// A life throws by itself when the game logs an error, when the player is stuck, and when the save lacks anything after an errand.
public sealed class LifeTests : IDisposable
{
    readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("vantor-life");
    Life? _life;

    /// <summary>
    /// A test that fails before it has made its life prints an empty line, and the folder still
    /// goes.
    /// </summary>
    public void Dispose()
    {
        TestContext.Current.TestOutputHelper!.WriteLine(_life?.Diary.LastPage() ?? "");
        _data.Delete(recursive: true);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_player_is_led_through_the_first_three_quests_and_may_close_the_game_between_them(bool isCareful)
    {
        // With one run to an evening the bot closes the game after each quest, so three quests won
        // must come to three sessions below.
        Life life = _life = new(isCareful ? Temper.Careful : Temper.Careless, seed: 1, _data.FullName) { RunsPerEvening = 1 };
        CharacterData hero = null!;

        // The condition fetches the hero anew at each check, since a restart can put another
        // object in his place. The asserts then see the one from the last check.
        life.PlayUntil(() => (hero = PlayerState.CharacterData).CompletedQuests.Count == 3);

        Assert.Equal([Ending.Won, Ending.Won, Ending.Won], life.Runs.Select(run => run.Ending));
        Assert.Equal(3, hero.SessionCount);
        // The opening may be read in the first session only, though the game starts three times.
        Assert.Single(life.Diary.Lines, line => line.Contains("reads the opening"));
        Assert.All(
            ["QuestLog", "QuestLogItem", "QuestStartButton", "Inventory", "InventoryItem", "InventoryEquip", "MasteryMenu", "MasteryLearn"],
            hint => AssertTold(life, $"follows the hint '{hint}'"));
        Assert.All(
            [QuestStart, QuestEnd, Inventory, Mastery],
            step => Assert.True(hero.IsTutorialStepCompleted(step), $"{step} is still open."));
    }

    [Fact]
    public void Ten_hours_go_through_every_screen_and_lose_nothing()
    {
        Life life = _life = new(Temper.Careful, seed: 1, _data.FullName);
        CharacterData hero = null!;

        life.PlayUntil(() =>
        {
            hero = PlayerState.CharacterData;
            return life.Diary.Played.TotalHours >= 10;
        });

        // The hint at the goals comes only if a challenge moves in one of two runs, and that is luck.
        Assert.All(Enum.GetValues<TutorialInstructionStep>().Except([QuestGoal]), step => Assert.True(hero.IsTutorialStepCompleted(step)));
        Assert.All(
            [
                "buys the book", "baits for", "fishes:", "feeds the", "sells", "learns", "puts on", "scraps", "claims the challenge",
                "claims a new quest slot", "casts Heal", "casts Fireball", "casts Lightning", "calls on", "teleports", "pick the lock",
                "throws himself", "analyses", "opens a cage", "altar",
            ],
            deed => AssertTold(life, deed));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Senseless_input_and_sudden_exits_break_nothing(int seed)
    {
        Life life = _life = new(Temper.Careless with { IsRestless = true }, seed, _data.FullName);

        life.PlayUntil(() => life.Diary.Played.TotalHours >= 1);

        // A run without exceptions proves little if the bot never misbehaved, so the diary must
        // show each kind of senseless input.
        Assert.All(["fidgets", "A double click", "A burst of clicks", "Hurrying"], deed => AssertTold(life, deed));
        Assert.Contains(life.Runs, run => run.Ending == Ending.Won);
    }

    [Fact]
    public void A_hero_at_the_end_of_all_tables_plays_on()
    {
        int mostTrophies = 0;
        // The hero is described in a delegate because SaveHero calls it while its game is running,
        // and the tables are read there. The highest trophy count is caught on the way for the
        // assert.
        SaveHero(() => SampleHero.Veteran with
        {
            Level = XpLevelRecord.FromCSV()[^1].XpLevel,
            Trophies = (mostTrophies = PowerLevelRecord.MaxTrophies) - 5,
            Masteries = 5,
            Coins = 1_000_000,
            SpareItems = 60,
        });
        Life life = _life = new(Temper.Careless, seed: 1, _data.FullName);

        life.PlayUntil(() => life.Runs.Count == 12);

        // Starting five below the limit, he must reach it within twelve runs and never pass it.
        // The largest count shows both.
        Assert.Equal(mostTrophies, life.Runs.Max(run => run.Hero.Trophies));
    }

    [Fact]
    public void The_scenes_that_were_left_are_forgotten()
    {
        Life life = _life = new(Temper.Careful, seed: 2, _data.FullName) { RunsPerEvening = int.MaxValue };
        // Weak references, so that this list keeps no scene alive by itself.
        List<WeakReference<Scene>> scenes = [];
        string[] remembered = [];

        life.PlayUntil(() =>
        {
            // The list is empty only at the first check, so the handler is attached once. It notes
            // scenes between the checks as well, which is how dungeons get into the list.
            if (scenes.Count == 0)
                PlayerState.CharacterData.OnProgressTrackerUpdated += _ => NoteScene();
            NoteScene();
            if (life.Runs.Count < 16)
                return false;

            // The last run may still be known, for example as where a sound was heard.
            GC.Collect();
            // The names of the scenes that outlived the collection, without the last three. Names
            // rather than scenes leave the assert something readable to print.
            remembered = [.. scenes.SkipLast(3).Select(scene => scene.TryGetTarget(out Scene? kept) ? kept.Name : null).OfType<string>()];
            return true;
        });

        // Guards against an empty success: with no more scenes than runs, the dungeons would have
        // gone unnoticed.
        Assert.True(scenes.Count > life.Runs.Count, "No dungeon was watched.");
        Assert.Empty(remembered);

        void NoteScene()
        {
            Scene current = Game.Current.Scenes.Current;
            // Adds the current scene unless it is the last one noted, so repeated calls in one
            // scene count once. A last entry already collected can't be the current scene either.
            if (scenes is not [.., var last] || !last.TryGetTarget(out Scene? known) || !ReferenceEquals(known, current))
                scenes.Add(new(current));
        }
    }

    /// <summary>
    /// Writes the hero with a game of its own, which is closed on return, before a Life opens the
    /// folder.
    /// </summary>
    void SaveHero(Func<SampleHero> describe)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup with { DataFolder = _data.FullName });
        PlayerState.InitialiseWithPlayerPrefs(StartUp.SaveKeyPrefix);
        PlayerState.SaveAsOne(() => describe().Apply());
    }

    /// <summary>
    /// Looks for the words within a single diary line, in exact case, so rewording the diary breaks
    /// the tests that quote it.
    /// </summary>
    static void AssertTold(Life life, string deed) => Assert.True(life.Diary.Lines.Any(line => line.Contains(deed)), $"Never: {deed}");
}
