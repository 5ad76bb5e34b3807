/*
 * Fills a square with boxes of mixed sizes until one finds no room, then checks that they lie
 * inside, apart and densely, and that clearing frees all the room.
 */
using Vantor.Desktop.Interface;

namespace Vantor.Desktop.Tests.Interface;

public class ShelvesTests
{
    [Fact]
    public void Icons_among_letters_waste_little_room_and_nothing_overlaps()
    {
        const int Side = 1024;
        var (shelves, random, taken) = (new Shelves(new(Side, Side)), new Random(1), new List<Box>());

        // Every thirtieth box, the first included, is a large icon. The first refusal ends the
        // loop.
        while ((taken.Count % 30 == 0 ? shelves.Take(100, 100) : shelves.Take(random.Next(10, 30), random.Next(15, 35))) is { } place)
        {
            Assert.Equal(place, place.Overlap(new(Vector2.Zero, new(Side))));
            // Boxes may touch: only an overlap with both width and height counts.
            Assert.DoesNotContain(taken, other => other.Overlap(place).Size is { X: > 0, Y: > 0 });
            taken.Add(place);
        }

        Assert.InRange(taken.Sum(place => place.Size.X * place.Size.Y) / (Side * Side), 0.7f, 1);
        shelves.Clear(new(Side, 2 * Side));
        Assert.NotNull(shelves.Take(Side, 2 * Side));
    }
}
