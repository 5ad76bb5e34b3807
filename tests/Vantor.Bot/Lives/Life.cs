using CorvaneCore.Random;
using Vantor.App;
using Vantor.App.AvatarSelection;
using Vantor.App.Intro;
using Vantor.Bot.Runs;
using Vantor.Bot.Town;

namespace Vantor.Bot.Lives;

/// <summary>
/// One hero from the very first start of the real game: evenings of runs and stays in the town, with the game closed in between.
/// It throws when the game logs an error, the player is stuck, a sum is wrong, or the save lacks anything. The same seed gives the same life.
/// </summary>
public sealed class Life(Temper temper, int seed, string dataFolder)
{
    /// <summary>Three quarters of an hour, for a person.</summary>
    public const int UsualRunsPerEvening = 6;

    const float FrameSeconds = 1f / 20;
    static readonly TimeSpan Night = TimeSpan.FromHours(20);

    readonly List<RunReport> _runs = [];
    readonly Random _dice = new(seed);

    // In the past, so that no timer of the save lies ahead when a window opens it.
    DateTimeOffset _now = new DateTimeOffset(2020, 1, 1, 18, 0, 0, TimeSpan.Zero).AddSeconds(seed);

    public int RunsPerEvening { get; init; } = UsualRunsPerEvening;

    /// <summary>The game that he plays, but for its folder.</summary>
    public GameSetup Setup { get; init; } = VantorGame.Setup;

    public long Frames { get; private set; }
    public Diary Diary { get; } = new();
    public IReadOnlyList<RunReport> Runs => _runs;

    /// <summary>Asks before each run, when all errands in the town are done; the game is then still running.</summary>
    public void PlayUntil(Func<bool> isEnough)
    {
        for (bool isOver = false; !isOver; _now += Night)
        {
            using HeadlessGame game = Game.Headless(Setup with { DataFolder = dataFolder, Start = [Prepare, .. Setup.Start] });
            try
            {
                isOver = PlayEvening(new(game, temper, Diary, _dice), isEnough);
            }
            catch (QuitException whim)
            {
                Diary.Write(whim.Message);
            }
            finally
            {
                (_now, Frames) = (game.Now, Frames + game.Time.Frame);
            }
        }
    }

    bool PlayEvening(Player player, Func<bool> isEnough)
    {
        var townsman = new Townsman(player, errand => CheckSave(player, errand));
        Arrive(player);
        for (int runs = 0; ; runs++)
        {
            townsman.RunErrands();
            if (player.Hero.CurrentDungeonQuest is null && (isEnough() || runs == RunsPerEvening))
                return isEnough();

            townsman.SetOut();
            _runs.Add(new Explorer(player).Play());
        }
    }

    void Prepare(Game game)
    {
        var headless = (HeadlessGame)game;
        (headless.Now, headless.Step) = (_now, FrameSeconds);
        StaticRandom.Seed(_dice.Next());
    }

    static void Arrive(Player player)
    {
        player.Tell("He starts the game.");
        player.Hands.WaitUntil(() => player.IsInTown || player.Sees<IntroScene>(), "the end of the loading");
        if (player.IsInTown)
            return;

        player.Tell("He reads the opening and chooses his looks.");
        player.Hands.StrikeUntil(Key.Space, player.Sees<AvatarSelectionMain>, "the end of the opening");
        foreach (Key firstOfTwo in (Key[])[Key.Digit1, Key.Digit3, Key.Digit5])
            player.Hands.Press(firstOfTwo + player.Dice.Next(2));
        player.Hands.Press(Key.Enter);
        player.Hands.WaitUntil(() => player.IsInTown, "the town");
    }

    static void CheckSave(Player player, string errand)
    {
        if (Belongings.MissingFromTheSave(player.Game) is [_, ..] missing)
            throw new InvalidDataException($"After {errand} the save lacks: {string.Join("; ", missing)}");
    }
}
