/*
 * Checks random picks, shuffles and the listing of flags. The random ones get a LoadedDice, which
 * plays back prepared draws and records the ranges it was asked for, so a test sees both the
 * result and how it was reached.
 */
using CorvaneCore.SystemExtensions;

namespace CorvaneCore.Tests.SystemExtensions;

public class PickTests
{
    static readonly string[] Letters = ["a", "b", "c", "d"];

    [Fact]
    public void A_subset_draws_while_it_is_read_and_stops_when_it_has_enough()
    {
        var dice = new LoadedDice(3, 1, 0);
        IEnumerable<string> picked = Letters.RandomPick(2, dice);
        // Nothing is drawn until the sequence is enumerated.
        Assert.Empty(dice.Ranges);

        Assert.Equal(["b", "c"], picked.ToList());
        // The range is the number of letters left. The draw 3 passes over a, 1 takes b and 0 takes
        // c, so d needs no draw.
        Assert.Equal([(0, 4), (0, 3), (0, 2)], dice.Ranges);
    }

    [Fact]
    public void A_shuffle_draws_once_for_each_place_but_the_last()
    {
        var dice = new LoadedDice(2, 1, 3);
        List<string> letters = [.. Letters];

        letters.Shuffle(dice);

        // Place 0 swaps with 2, place 1 with itself and place 2 with 3: abcd, cbad, cbad, cbda.
        Assert.Equal(["c", "b", "d", "a"], letters);
        Assert.Equal([(0, 4), (1, 4), (2, 4)], dice.Ranges);
    }

    /// <summary>
    /// With weights 2, 0, 2 a share of 0.49 points at 1.96, inside the first, and 0.5 at exactly 2,
    /// which must skip the zero. The last share becomes 1 when rounded to a float, and must not run
    /// on into the final zero.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 0f, 1 }, 1)]
    [InlineData(0.49, new[] { 2f, 0, 2 }, 0)]
    [InlineData(0.5, new[] { 2f, 0, 2 }, 2)]
    [InlineData(0.99999999999, new[] { 1f, 1, 0 }, 1)]
    public void A_weighted_pick_never_lands_on_a_weight_of_zero(double draw, float[] weights, int expected) =>
        Assert.Equal(expected, weights.PickWeightedRandomIndex(new LoadedDice { Share = draw }));

    [Fact]
    public void A_weighted_pick_needs_something_to_pick()
    {
        Assert.Throws<ArgumentException>(() => Array.Empty<float>().PickWeightedRandomIndex(new LoadedDice()));
        Assert.Throws<InvalidOperationException>(() => new float[2].PickWeightedRandomIndex(new LoadedDice()));
    }

    [Fact]
    public void Flags_are_listed_with_their_combinations_but_without_zero()
    {
        Assert.Equal([FileShare.Read, FileShare.Write, FileShare.ReadWrite], FileShare.ReadWrite.AsEnumerableFlags());
        // ReadWrite is listed as a value of its own, but the count is of single bits.
        Assert.Equal(2, FileShare.ReadWrite.GetFlagsCount());
        Assert.Empty(FileShare.None.AsEnumerableFlags());
    }

    sealed class LoadedDice(params int[] draws) : System.Random
    {
        public List<(int Least, int Limit)> Ranges { get; } = [];
        public double Share { get; init; }

        public override int Next(int minValue, int maxValue)
        {
            // The range is recorded first, so its index is also that of the draw. One draw too
            // many throws an IndexOutOfRangeException.
            Ranges.Add((minValue, maxValue));
            return draws[Ranges.Count - 1];
        }

        public override double NextDouble() => Share;
    }
}
