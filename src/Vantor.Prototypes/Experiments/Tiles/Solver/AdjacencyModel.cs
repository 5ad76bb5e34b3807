using Vantor.LevelGenerator.Layout;

namespace Vantor.Prototypes.Experiments.Tiles.Solver;

/// <summary>Which tile may sit beside which. All are equally frequent. Inside the solver a set of tiles is a number, with a bit for each.</summary>
public sealed class AdjacencyModel(IReadOnlyList<Tile> tiles)
{
    readonly Dictionary<Tile, int> _bits = tiles.Index().ToDictionary(tile => tile.Item, tile => tile.Index);
    readonly Dictionary<GridPoint, BigInteger[]> _fitting = GridPoint.Directions.ToDictionary(way => way, _ => new BigInteger[tiles.Count]);

    internal BigInteger AllTiles => (BigInteger.One << tiles.Count) - 1;

    /// <summary>Lets <paramref name="neighbour"/> sit one step from <paramref name="tile"/>, and so that one step back from it.</summary>
    public void AddAdjacency(Tile tile, Tile neighbour, GridPoint direction)
    {
        _fitting[direction][_bits[tile]] |= SetOf([neighbour]);
        _fitting[-direction][_bits[neighbour]] |= SetOf([tile]);
    }

    public bool IsAdjacent(Tile tile, Tile neighbour, GridPoint direction) => Has(_fitting[direction][_bits[tile]], _bits[neighbour]);

    internal BigInteger SetOf(IEnumerable<Tile> some) => some.Aggregate(BigInteger.Zero, (set, tile) => set | (BigInteger.One << _bits[tile]));

    internal IEnumerable<Tile> TilesIn(BigInteger set) => tiles.Where((_, bit) => Has(set, bit));

    /// <summary>The tiles that may sit one step from any of a set.</summary>
    internal BigInteger Beside(BigInteger set, GridPoint direction)
    {
        BigInteger[] fitting = _fitting[direction];
        BigInteger beside = 0;
        for (int bit = 0; bit < fitting.Length; bit++)
        {
            if (Has(set, bit))
                beside |= fitting[bit];
        }
        return beside;
    }

    static bool Has(BigInteger set, int bit) => !(set >> bit).IsEven;
}
