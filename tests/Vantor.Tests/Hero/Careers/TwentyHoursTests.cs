/*
 * Plays whole careers and compares their averages with the balanced figures at four marks. For
 * each kind of player Live runs one career per seed and notes trophies, level and coins whenever a
 * mark is reached. The test then averages the lives mark by mark.
 */
using CorvaneCore.Random;
using Vantor.Hero;
using Vantor.Prototypes;

namespace Vantor.Tests.Hero.Careers;

/// <summary>The hero's rules must give the curve that the tables were balanced for. After a change of balance, renew the figures here.</summary>
public sealed class TwentyHoursTests
{
    const int Lives = 3;

    sealed record Standing(int Run, double Trophies, double Level, double CoinsEarned);

    /// <summary>
    /// The first entry reads: just before run 8 the hero has 21 trophies, level 4 and 852 coins
    /// earned in all.
    /// </summary>
    static readonly Standing[] Careful = [new(8, 21, 4, 852), new(39, 127, 12, 8_813), new(78, 263, 20, 28_880), new(140, 483, 34, 81_273)];
    static readonly Standing[] Careless = [new(8, 21, 4, 875), new(39, 115, 11, 7_986), new(78, 235, 18, 25_339), new(140, 429, 31, 71_930)];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Trophies_levels_and_coins_grow_as_they_were_balanced(bool isCareful)
    {
        Standing[] balanced = isCareful ? Careful : Careless;

        Standing[] played = [.. Enumerable.Range(1, Lives).SelectMany(seed => Live(seed, isCareful, balanced))];

        Assert.All(balanced, aim =>
        {
            Standing[] reached = Array.FindAll(played, standing => standing.Run == aim.Run);
            var mean = new Standing(
                aim.Run, reached.Average(one => one.Trophies), reached.Average(one => one.Level), reached.Average(one => one.CoinsEarned));
            TestContext.Current.TestOutputHelper?.WriteLine($"{mean} for {aim}");
            // Trophies and coins may stray by a share, levels by a fixed 1.5: around 21 trophies
            // that is 1.26, around 852 coins about 102.
            Assert.Equal(aim.Trophies, mean.Trophies, tolerance: 0.06 * aim.Trophies);
            Assert.Equal(aim.Level, mean.Level, tolerance: 1.5);
            Assert.Equal(aim.CoinsEarned, mean.CoinsEarned, tolerance: 0.12 * aim.CoinsEarned);
        });
    }

    static List<Standing> Live(int seed, bool isCareful, Standing[] marks)
    {
        using var game = Game.Headless(TestScenes.Setup);
        StaticRandom.Seed(seed);
        var career = new Career(game, isAmbitious: isCareful);
        career.Begin();

        List<Standing> standings = [];
        // The same career goes on from mark to mark, so the marks must ascend.
        foreach (Standing mark in marks)
        {
            career.PlayUpToRun(mark.Run);
            standings.Add(new(mark.Run, PlayerState.CharacterData.Trophies, PlayerState.CharacterData.XpLevel, career.CoinsEarned));
        }
        return standings;
    }
}
