/*
 * Sets single cells of small grids and checks how Spread and Blur change the cells around them.
 */
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Tests.Stages;

public class ByteGridTests
{
    [Fact]
    public void Sight_spreads_into_walls_but_not_into_the_floor_behind_them()
    {
        ByteGrid sight = new(20), walls = new(20);
        sight.Row(10)[10] = 200;
        walls.Row(10)[11..13].Fill(255);

        sight.Spread(5, onlyInto: walls);

        // Cell 13 lies within the reach of 5 but is no wall, so it stays 0.
        Assert.Equal([0, 200, 200, 200, 0], sight.Row(10)[9..14].ToArray());
        Assert.Equal(3, sight.Cells.Count((byte)200));
    }

    [Fact]
    public void Blurring_softens_the_edge_and_keeps_the_middle_at_full_sight()
    {
        var sight = new ByteGrid(20);
        sight.Row(10)[10] = 255;
        sight.Spread(3);

        sight.Blur(1);

        // Sight reaches cell 13 before the blur. That cell then keeps three quarters of 255 and
        // the next gets one quarter, both rounded down.
        Assert.Equal([255, 255, 255, 191, 63, 0], sight.Row(10)[10..16].ToArray());
    }
}
