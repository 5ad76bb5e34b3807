/*
 * Grows small hand-made letters and compares the result pixel by pixel: without a rim the letter
 * must come through unchanged, and with one the rim's reach and softness are checked. The margin
 * that Grow hands back tells where the letter starts in the larger picture.
 */
using Vantor.Desktop.Interface;

namespace Vantor.Desktop.Tests.Interface;

public class GlyphRimTests
{
    [Theory]
    [InlineData(0, 0)]   // a blank
    [InlineData(1, 1)]
    [InlineData(37, 5)]
    public void Without_a_rim_a_letter_stays_as_it_is(int width, int height)
    {
        byte[] coverage = [.. Enumerable.Range(0, width * height).Select(i => (byte)(255 - i))];

        Bitmap grown = GlyphRim.Grow(new(width, height, Vector2.Zero, coverage), rim: 0, out int margin);

        Assert.Equal(coverage, Enumerable.Range(0, coverage.Length).Select(i => grown[margin + (i % width), margin + (i / width)].Alpha));
        // All four channels carry the coverage, and since the sum takes in the margin too, that
        // must be empty.
        Assert.Equal(4 * coverage.Sum(value => value), grown.Pixels.Sum(value => value));
    }

    [Fact]
    public void The_rim_of_a_dot_is_soft_at_its_edge_and_reaches_further_below()
    {
        Bitmap grown = GlyphRim.Grow(new(1, 1, Vector2.Zero, [255]), rim: 1.5f, out int middle);

        // The dot sits at 4 of 9 pixels: one step away is full, two are half covered, three are
        // empty.
        Assert.Equal([0, 0, 127, 255, 255, 255, 127, 0, 0], Enumerable.Range(0, grown.Width).Select(x => (int)grown[x, middle].Alpha));
        Assert.Equal((127, 255), (grown[middle, middle - 2].Alpha, grown[middle, middle + 2].Alpha));
    }
}
