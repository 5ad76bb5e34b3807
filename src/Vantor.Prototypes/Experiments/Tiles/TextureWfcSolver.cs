using CorvaneCore.Collections;
using Vantor.LevelGenerator.Layout;
using Vantor.Prototypes.Experiments.Tiles.Solver;

namespace Vantor.Prototypes.Experiments.Tiles;

/// <summary>
/// Fills a grid with pictures whose borders match pixel for pixel, and can force a corridor through it. Pure white is floor.
/// Rows count from the bottom, and a tile's value is the place of its picture in the list.
/// </summary>
public sealed class TextureWfcSolver
{
    public const int NoEntrance = -1;

    readonly int _width, _height;
    readonly Tile[] _tiles;
    readonly TileInfo[] _tileInfos;

    public TextureWfcSolver(IReadOnlyList<Bitmap> textures, int width, int height, Random random)
    {
        (_width, _height) = (width, height);
        _tiles = [.. textures.Select((_, index) => new Tile(index))];
        _tileInfos = [.. textures.Select(texture => new TileInfo(texture))];
        var model = new AdjacencyModel(_tiles);
        foreach ((Tile tile, TileInfo own) in _tiles.Zip(_tileInfos))
        {
            foreach ((Tile neighbour, TileInfo other) in _tiles.Zip(_tileInfos))
            {
                // South and west are these two seen from the neighbour, and the model adds both views at once.
                if (own.North == other.South)
                    model.AddAdjacency(tile, neighbour, GridPoint.Up);
                if (own.East == other.West)
                    model.AddAdjacency(tile, neighbour, GridPoint.Right);
            }
        }
        Propagator = new(model, new(width, height), random);
    }

    public enum Side { North, South, East, West }

    public TilePropagator Propagator { get; set; }

    /// <summary>
    /// Closes the grid's border but for the entrances, and joins those. Each is a column or row, or <see cref="NoEntrance"/>.
    /// Throws if the tiles don't allow it.
    /// </summary>
    public void AddRoomConstraints(int northEntrance, int southEntrance, int eastEntrance, int westEntrance)
    {
        for (int x = 0; x < _width; x++)
        {
            ApplyConstraint(x, _height - 1, Side.North, removePath: x != northEntrance);
            ApplyConstraint(x, 0, Side.South, removePath: x != southEntrance);
        }
        for (int y = 0; y < _height; y++)
        {
            ApplyConstraint(_width - 1, y, Side.East, removePath: y != eastEntrance);
            ApplyConstraint(0, y, Side.West, removePath: y != westEntrance);
        }

        // Each entrance leads straight to a ring in the middle, which may be as thin as a line or a single cell.
        (int colLo, int colHi) = Between(northEntrance, southEntrance, _width);
        (int rowLo, int rowHi) = Between(eastEntrance, westEntrance, _height);
        if (northEntrance != NoEntrance)
            OpenNorth(rowHi, _height, northEntrance);
        if (southEntrance != NoEntrance)
            OpenNorth(0, rowLo, southEntrance);
        if (westEntrance != NoEntrance)
            OpenEast(0, colLo, westEntrance);
        if (eastEntrance != NoEntrance)
            OpenEast(colHi, _width, eastEntrance);
        OpenEast(colLo, colHi, rowLo, rowHi);
        OpenNorth(rowLo, rowHi, colLo, colHi);
    }

    static (int Low, int High) Between(int one, int other, int length)
    {
        (int low, int high) = (Math.Min(one, other), Math.Max(one, other));
        return high == NoEntrance ? (length / 2, length / 2) : (low == NoEntrance ? high : low, high);
    }

    void OpenNorth(int fromRow, int beforeRow, params ReadOnlySpan<int> columns)
    {
        for (int y = fromRow; y < beforeRow; y++)
        {
            foreach (int x in columns)
                ApplyConstraint(x, y, Side.North, removePath: false);
        }
    }

    void OpenEast(int fromColumn, int beforeColumn, params ReadOnlySpan<int> rows)
    {
        for (int x = fromColumn; x < beforeColumn; x++)
        {
            foreach (int y in rows)
                ApplyConstraint(x, y, Side.East, removePath: false);
        }
    }

    /// <param name="removePath">True if the side must be closed, false if it must be open.</param>
    void ApplyConstraint(int x, int y, Side side, bool removePath)
    {
        HashSet<Tile> tiles = Propagator.GetPossibleTiles(Propagator.Topology.IndexOf(x, y));
        tiles.RemoveWhere(tile => _tileInfos[(int)tile.Value].On(side).Contains(Colour.White) == removePath);
        if (Propagator.Restrict(x, y, tiles) is Resolution.Contradiction)
            throw new InvalidOperationException($"Contradiction while applying constraint at {x}, {y} ({side}) removePath={removePath}");
    }

    /// <summary>The four outermost lines of a picture, from left to right and from the bottom up.</summary>
    public sealed class TileInfo(Bitmap texture)
    {
        public ValueArray<Colour> North { get; set; } = Line(texture.Width, x => texture.FromBottom(x, texture.Height - 1));
        public ValueArray<Colour> South { get; set; } = Line(texture.Width, x => texture.FromBottom(x, 0));
        public ValueArray<Colour> East { get; set; } = Line(texture.Height, y => texture.FromBottom(texture.Width - 1, y));
        public ValueArray<Colour> West { get; set; } = Line(texture.Height, y => texture.FromBottom(0, y));

        public ValueArray<Colour> On(Side side) => side switch
        {
            Side.North => North,
            Side.South => South,
            Side.East => East,
            Side.West => West,
            _ => throw new ArgumentOutOfRangeException(nameof(side), side, null),
        };

        static ValueArray<Colour> Line(int length, Func<int, Colour> pixel) => new([.. Enumerable.Range(0, length).Select(pixel)]);
    }
}
