using Vantor.LevelGenerator.Layout;

namespace Vantor.Prototypes.Experiments.Tiles.Solver;

/// <summary>Numbers the cells of a flat grid, row by row. It ends at its borders.</summary>
public sealed record GridTopology(int Width, int Height)
{
    public int CellCount => Width * Height;

    public int IndexOf(int x, int y) =>
        Contains(x, y) ? (y * Width) + x : throw new ArgumentOutOfRangeException(null, $"{x}, {y} lies outside a grid of {Width} by {Height}.");

    public int? NeighbourOf(int index, GridPoint direction)
    {
        int x = (index % Width) + direction.X, y = (index / Width) + direction.Y;
        return Contains(x, y) ? IndexOf(x, y) : null;
    }

    bool Contains(int x, int y) => x >= 0 && x < Width && y >= 0 && y < Height;
}
