/*
 * Lets a careless and restless bot fight through a hand-made arena, once for each of ten seeds.
 * BuildArena is handed to Expedition, which calls it after the quest has been entered, and the
 * same seed steers both the game's chance and the bot's. A case passes when the run returns or
 * ends in a QuitException.
 */
using Vantor.Bot;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Prototypes;
using Vantor.Prototypes.Runs;

namespace Vantor.Playthroughs.Tests;

// The player throws by himself when something doesn't hold that always must.
public sealed class RestlessTests
{
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 10)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Whatever_is_pressed_as_something_begins_or_ends_the_sums_agree_and_the_run_goes_on(int seed)
    {
        SampleHero hero = new() { Level = 9, Trophies = 104, RunsWon = 24, Masteries = 2, Pet = PetType.Tiger, Tokens = 9 };
        using var run = new Expedition("Notice_Cellar_01", hero, Temper.Careless with { IsRestless = true }, seed, BuildArena);
        SimulationDebugOptions.Instance.ForceAlwaysLoot = true;
        run.Game.Run(seconds: 0.2f);
        run.Hero.AddMana(1000);

        Exception? whim = Record.Exception(() => run.Play());

        // Quitting is one of the things a restless player may do. Any other exception fails the
        // test and is printed whole, with its stack trace.
        Assert.True(whim is null or QuitException, $"{whim}");
    }

    /// <summary>Every ring holds two groups, so that one still burns while he fights the other.</summary>
    static void BuildArena()
    {
        var level = new HandMadeLevel(Game.Current.Scenes.Current);
        level.AddRoom(-3, -3, 3, 3);
        // A grid of nine points ten apart, without the middle one, where the room from -3 to 3
        // lies.
        foreach ((int x, int z) in ((int, int)[])[(-10, -10), (-10, 0), (-10, 10), (0, -10), (0, 10), (10, -10), (10, 0), (10, 10)])
        {
            level.Contain("Guards", new(x, 0, z), 3, holder =>
            {
                HandMadeLevel.AddEnemies(holder, "skeleton_05", "bat_07");
                HandMadeLevel.AddEnemies(holder, "bat_05", "bat_05");
            });
        }
        level.PlaceExit(new(16, 0, 16));
        level.Start();
    }
}
