/*
 * Checks that ValueArray compares by content and order, and that RingBuffer drops its oldest
 * elements when full, even in the middle of an enumeration.
 */
using CorvaneCore.Collections;

namespace CorvaneCore.Tests.Collections;

public class ContainerTests
{
    [Fact]
    public void Value_arrays_are_found_by_their_elements()
    {
        HashSet<ValueArray<int>> edges = [new([1, 2])];

        Assert.Contains(new([1, 2]), edges);
        Assert.DoesNotContain(new([2, 1]), edges);
        Assert.True(new ValueArray<int>([1]) != new ValueArray<int>([1, 2]));
    }

    /// <summary>
    /// With room for three, adding 1 to 5 pushes out 1 and 2 and leaves 3, 4, 5, oldest first.
    /// </summary>
    [Theory]
    [InlineData(0, new int[0])]
    [InlineData(2, new[] { 1, 2 })]
    [InlineData(5, new[] { 3, 4, 5 })]
    public void A_ring_buffer_keeps_the_newest(int added, int[] expected)
    {
        var ring = new RingBuffer<int>(3);
        for (int i = 1; i <= added; i++)
            ring.Add(i);

        Assert.Equal(expected, ring);
    }

    [Fact]
    public void What_a_full_ring_buffer_takes_in_while_it_is_read_comes_last()
    {
        RingBuffer<int> ring = new(3) { 1, 2, 3 };
        List<int> read = [];

        foreach (int number in ring)
        {
            read.Add(number);
            // The 4 displaces the 1 that was just read, so the loop yields four numbers from a
            // buffer of three.
            if (number == 1)
                ring.Add(4);
        }

        Assert.Equal([1, 2, 3, 4], read);
    }
}
