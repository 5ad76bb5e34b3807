/*
 * Pins down the random generators: the exact numbers for a seed, how many draws a call uses up,
 * and which game a shared seed belongs to. Draw and the twin generators rely on equal seeds giving
 * equal sequences, so a change that uses one draw more or less shows up in the next number.
 */
using CorvaneCore.Random;

namespace CorvaneCore.Tests.Random;

public class RandomTests
{
    [Fact]
    public void The_generator_of_fights_never_changes_its_sequence()
    {
        // The rows for seed 0 belong together: a draw is scaled by the limit over 2^31, so
        // 1422509823 becomes 66 of 100 and 156763449 becomes 7.
        Assert.Equal([2880, 1422509823, 156763449], Draw(seed: 0, 3, random => random.Next()));
        Assert.Equal([0, 66, 7, 17, 67], Draw(seed: 0, 5, random => random.Next(100)));
        Assert.Equal([39, 13, 87, 2, 10], Draw(seed: 12345, 5, random => random.Next(100)));
        Assert.Equal([1, -3, 3, -5, 0], Draw(seed: 1, 5, random => random.Next(-5, 5)));
    }

    [Fact]
    public void A_draw_without_a_choice_still_counts()
    {
        ICorvaneRandom random = new CorvaneRandomSpec(0).CreateRandom();

        // The 7 is the third number of seed 0, so the two calls that could only give 0 have each
        // moved the sequence on.
        Assert.Equal([0, 0, 7], [random.Next(0), random.Next(1), random.Next(100)]);
    }

    [Theory]
    [InlineData(3_000_000_000, 2)]
    [InlineData(int.MaxValue, 1)]
    public void A_long_limit_beyond_the_integers_takes_two_draws(long limit, int draws)
    {
        CorvaneRandom random = new(new(5)), twin = new(new(5));

        random.NextInt64(limit);
        // Next(0) serves to skip one draw of the twin; the two generators then agree only if
        // NextInt64 used the same number.
        for (int draw = 0; draw < draws; draw++)
            twin.Next(0);

        Assert.Equal(twin.Next(), random.Next());
    }

    [Fact]
    public void Wide_ranges_are_filled_and_kept()
    {
        var random = new CorvaneRandom(new(7));
        const long Limit = 3L << 40;

        long[] wide = [.. Enumerable.Range(0, 1000).Select(_ => random.NextInt64(-Limit, Limit))];
        double[] shares = [.. Enumerable.Range(0, 1000).Select(_ => random.NextDouble())];

        // The lowest and highest twentieth of the range must both be reached. The upper limit
        // itself is excluded.
        Assert.InRange(wide.Min(), -Limit, -Limit * 0.9);
        Assert.InRange(wide.Max(), Limit * 0.9, Limit - 1);
        Assert.InRange(shares.Average(), 0.45, 0.55);
    }

    [Fact]
    public void Seeding_the_shared_generator_holds_for_that_game_alone()
    {
        using var game = Game.Headless();
        StaticRandom.Seed(5);
        // The inner game draws from its own generator and is gone before the outer one is asked
        // again.
        using (Game.Headless())
            StaticRandom.Instance.Next();

        // System.Random is written in full because Random alone means the namespace here.
        Assert.Equal(new System.Random(5).Next(), StaticRandom.Spec.CreateRandom().Next());
    }

    [Fact]
    public void Games_without_a_window_draw_alike_until_they_are_seeded()
    {
        static int FirstDraw()
        {
            using var game = Game.Headless();
            return StaticRandom.Instance.Next();
        }

        Assert.Equal(FirstDraw(), FirstDraw());
    }

    /// <summary>
    /// Repeat hands out the same generator each time, so the numbers are successive draws and not
    /// the first draw over and over.
    /// </summary>
    static int[] Draw(int seed, int count, Func<ICorvaneRandom, int> draw) =>
        [.. Enumerable.Repeat(new CorvaneRandomSpec(seed).CreateRandom(), count).Select(draw)];
}
