using CorvaneCore.SystemExtensions;
using Vantor.LevelGenerator.Layout;

namespace Vantor.Prototypes.Experiments.Tiles.Solver;

/// <summary>Knows which tiles each cell of a grid can still become, and narrows that down until all fit. It backs out of dead ends.</summary>
public sealed class TilePropagator
{
    readonly Random _random;
    BigInteger[] _cells;

    public TilePropagator(AdjacencyModel model, GridTopology topology, Random random)
    {
        (Model, Topology, _random) = (model, topology, random);
        _cells = [.. Enumerable.Repeat(model.AllTiles, topology.CellCount)];
        Propagate(new(Enumerable.Range(0, _cells.Length)));   // a tile that nothing fits on some side can only lie at that border
    }

    public AdjacencyModel Model { get; }

    public GridTopology Topology { get; }

    public Resolution Status =>
        Array.Exists(_cells, cell => cell.IsZero) ? Resolution.Contradiction
        : Array.TrueForAll(_cells, cell => cell.IsPowerOfTwo) ? Resolution.Decided
        : Resolution.Undecided;

    /// <summary>The set is the caller's own.</summary>
    public HashSet<Tile> GetPossibleTiles(int index) => [.. Model.TilesIn(_cells[index])];

    /// <summary>Leaves a cell none but these tiles, with all that follows for the others.</summary>
    public Resolution Restrict(int x, int y, IEnumerable<Tile> tiles) => Keep(Topology.IndexOf(x, y), Model.SetOf(tiles));

    /// <summary>Decides every cell. It ends in a contradiction only if there is no way to.</summary>
    public Resolution Run()
    {
        Stack<(BigInteger[] Before, int Cell, BigInteger Tile)> guesses = [];
        Resolution status = Status;
        while (true)
        {
            if (status is Resolution.Undecided)
            {
                int cell = MostConstrainedCell();
                BigInteger tile = Model.SetOf([Model.TilesIn(_cells[cell]).ToList().RandomPick(_random)]);
                guesses.Push(([.. _cells], cell, tile));
                status = Keep(cell, tile);
            }
            else if (status is Resolution.Contradiction && guesses.TryPop(out var wrong))
            {
                _cells = wrong.Before;
                status = Keep(wrong.Cell, ~wrong.Tile);
            }
            else
            {
                return status;
            }
        }
    }

    int MostConstrainedCell() => Enumerable.Range(0, _cells.Length)
        .Where(cell => !_cells[cell].IsPowerOfTwo)
        .GroupBy(cell => BigInteger.PopCount(_cells[cell]))
        .MinBy(alike => alike.Key)!
        .ToList()
        .RandomPick(_random);

    Resolution Keep(int cell, BigInteger tiles)
    {
        _cells[cell] &= tiles;
        Propagate(new([cell]));
        return Status;
    }

    void Propagate(Queue<int> changed)
    {
        while (changed.TryDequeue(out int cell) && !_cells[cell].IsZero)
        {
            foreach (GridPoint direction in GridPoint.Directions)
            {
                if (Topology.NeighbourOf(cell, direction) is not { } neighbour)
                    continue;
                BigInteger left = _cells[neighbour] & Model.Beside(_cells[cell], direction);
                if (left != _cells[neighbour])
                    changed.Enqueue(neighbour);
                _cells[neighbour] = left;
            }
        }
    }
}
