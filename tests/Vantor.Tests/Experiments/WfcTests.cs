/*
 * Plays the small interactive solver by clicking cells, tiles and Step, and reads its state from
 * the phase label and the grey values of the cells. A cell's picture is the mean of the tiles it
 * still allows, so exclusions and their effects on neighbours can be seen in its pixels. Untouched
 * cells serve as the measure for unchanged ones.
 */
using Vantor.Test;

namespace Vantor.Tests.Experiments;

public sealed class WfcTests() : ExperimentTest("WFCTest")
{
    /// <summary>
    /// In 13 the bits 0, 2 and 3 are set. Bits 0, 1, 2 read 1, 0, 1, which is 5; bits 0, 3, 6 read
    /// 1, 1, 0, which is 6. The other way, bits 6 and 8 make 64 + 256 = 320.
    /// </summary>
    [Fact]
    public void Bits_are_read_with_the_first_as_the_highest() =>
        Assert.Equal((5, 6, 320), (WFCTest.GetBits(13, [0, 1, 2]), WFCTest.GetBits(13, [0, 3, 6]), WFCTest.FromBits([6, 8])));

    [Fact]
    public void Left_alone_every_run_ends_without_a_solution()
    {
        Click("Interactive");
        for (int run = 0; run < 10; run++)
        {
            Click("Step");
            Assert.Equal("No solution", Phase);
        }
    }

    [Fact]
    public void A_cell_shows_the_mean_of_its_tiles_and_an_exclusion_can_be_taken_back()
    {
        Assert.False(Named<Picture>("320").IsActive);

        Click("1, 1", "320");
        // Two tiles, 13 and 36, are left. A pixel set in one of them is 128, and the one set in
        // both is 255.
        Assert.Equal([0, 0, 0, 128, 0, 128, 128, 0, 255], Greys("1, 1"));
        Assert.Equal((new Colour(0, 255, 0), new Colour(255, 0, 0)), (Named<Picture>("1, 1").Colour, Named<Picture>("320").Colour));

        Click("320");
        // With three tiles again, a pixel set in one is 255 / 3 = 85 and one set in two is 170.
        Assert.Equal([85, 0, 85, 85, 0, 85, 85, 0, 170], Greys("1, 1"));
    }

    [Fact]
    public void One_exclusion_leaves_the_neighbours_alone()
    {
        Click("0, 0", "13", "Step");

        Assert.Equal("Selection", Phase);
        Assert.Equal(Greys("2, 2"), Greys("0, 1"));
    }

    [Fact]
    public void A_constraint_that_leads_to_a_dead_end_stays_but_what_followed_from_it_is_undone()
    {
        // Below 320 only 36 and 13 fit, and no row can be made of those.
        Click("0, 0", "36", "13", "Step");

        // Just 320 is left here, with its two white pixels in the top corners. The neighbour below
        // equals an untouched cell again.
        Assert.Equal([255, 0, 255, 0, 0, 0, 0, 0, 0], Greys("0, 0"));
        Assert.Equal(Greys("2, 2"), Greys("0, 1"));
    }

    [Fact]
    public void A_cell_without_tiles_ends_the_run_and_the_next_begins_afresh()
    {
        int[] open = Greys("0, 0");

        // All three tiles are excluded, so the cell has none left when the steps begin.
        Click("0, 0", "36", "320", "13", "Step", "Step");
        Assert.Equal("Oops", Phase);

        Click("Step");
        Assert.Equal("Constraints", Phase);
        // The next run has dropped the exclusions as well: the cell looks as it did before the
        // first click.
        Assert.Equal(open, Greys("0, 0"));
    }

    /// <summary>As they are seen, from the top left.</summary>
    int[] Greys(string cell) => [.. Named<Picture>(cell).Bitmap!.Pixels.Chunk(4).Select(pixel => (int)pixel[0])];
}
