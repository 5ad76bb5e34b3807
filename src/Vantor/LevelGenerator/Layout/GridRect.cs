namespace Vantor.LevelGenerator.Layout;

/// <summary>A rectangle of cells. It includes its minimum, but not its maximum.</summary>
public readonly record struct GridRect(int MinX, int MinY, int MaxX, int MaxY)
{
    public int Width => MaxX - MinX;

    public int Height => MaxY - MinY;

    public int ShortestDimension => Math.Min(Width, Height);

    public int LongestDimension => Math.Max(Width, Height);

    public GridPoint Min => new(MinX, MinY);

    public GridPoint Max => new(MaxX, MaxY);

    public GridPoint Size => new(Width, Height);

    public Vector2 Center => new(MinX + (Width * 0.5f), MinY + (Height * 0.5f));

    public static GridRect At(GridPoint corner, GridPoint size) => new(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y);

    /// <summary>The cells that an object covers in the plane of x and y: its scale is rounded, and its corner cut to whole numbers.</summary>
    public static GridRect FromPositionAndScale(SceneObject shape)
    {
        Vector2 size = Vector2.Round(shape.Scale.AsVector2()), corner = shape.Position.AsVector2() - (size / 2);
        return At(new((int)corner.X, (int)corner.Y), GridPoint.Containing(size));
    }

    /// <summary>The smallest rectangle that holds all these cells.</summary>
    public static GridRect Around(IReadOnlyCollection<GridPoint> cells) =>
        new(cells.Min(cell => cell.X), cells.Min(cell => cell.Y), cells.Max(cell => cell.X) + 1, cells.Max(cell => cell.Y) + 1);

    /// <summary>The piece of edge that two rectangles share; a single point if they meet at a corner.</summary>
    public static (GridPoint Start, GridPoint End) CalculateConnectedEdge(GridRect a, GridRect b)
    {
        var shared = new GridRect(Math.Max(a.MinX, b.MinX), Math.Max(a.MinY, b.MinY), Math.Min(a.MaxX, b.MaxX), Math.Min(a.MaxY, b.MaxY));
        return shared.Width == 0 || shared.Height == 0 ? (shared.Min, shared.Max) : throw new ArgumentException("Rectangles are not adjacent!");
    }

    public Area ToArea() => new(new(MinX, MinY), new(MaxX, MaxY));

    public bool Contains(GridPoint cell) => MinX <= cell.X && cell.X < MaxX && MinY <= cell.Y && cell.Y < MaxY;

    /// <summary>To its nearest cell.</summary>
    public float DistanceTo(GridPoint cell) => cell.DistanceTo(new(Math.Clamp(cell.X, MinX, MaxX - 1), Math.Clamp(cell.Y, MinY, MaxY - 1)));

    /// <summary>Rectangles that only touch don't overlap.</summary>
    public bool OverlapsWith(GridRect other) => SharesColumnsWith(other) && SharesRowsWith(other);

    /// <summary>Whether they share a piece of edge; a corner is not enough.</summary>
    public bool IsAdjacentWith(GridRect other) =>
        (SharesRowsWith(other) && (MinX == other.MaxX || MaxX == other.MinX))
        || (SharesColumnsWith(other) && (MinY == other.MaxY || MaxY == other.MinY));

    /// <summary>Column by column.</summary>
    public IEnumerable<GridPoint> Cells()
    {
        for (int x = MinX; x < MaxX; x++)
        {
            for (int y = MinY; y < MaxY; y++)
                yield return new(x, y);
        }
    }

    /// <summary>Every cell edge of the outline, with the way out: bottom and top of each column, then left and right of each row.</summary>
    public IEnumerable<(GridPoint Tile, GridPoint Direction)> Outline()
    {
        for (int x = MinX; x < MaxX; x++)
        {
            yield return (new(x, MinY), GridPoint.Down);
            yield return (new(x, MaxY - 1), GridPoint.Up);
        }
        for (int y = MinY; y < MaxY; y++)
        {
            yield return (new(MinX, y), GridPoint.Left);
            yield return (new(MaxX - 1, y), GridPoint.Right);
        }
    }

    public Vector2 GetRandomPointAlongRectangleEdge(float margin, Random random) =>
        GetRandomPointAndDirectionAlongRectangleEdge(margin, random).Point;

    /// <summary>A point that lies a margin inside one of the four sides, and the way inwards from there.</summary>
    public (Vector2 Point, GridPoint Direction) GetRandomPointAndDirectionAlongRectangleEdge(float margin, Random random)
    {
        if (2 * margin >= ShortestDimension)
            throw new ArgumentException("marginMax is too large for the current rectangle dimensions.");
        Area inner = ToArea().Grow(-margin);
        int side = random.Next(0, 4);
        Vector2 along = Vector2.Lerp(inner.Min, inner.Max, (float)random.NextDouble());
        return side switch
        {
            0 => (along with { Y = inner.Min.Y }, GridPoint.Up),
            1 => (along with { X = inner.Max.X }, GridPoint.Left),
            2 => (along with { Y = inner.Max.Y }, GridPoint.Down),
            _ => (along with { X = inner.Min.X }, GridPoint.Right),
        };
    }

    public override string ToString() => $"GridRect:[{MinX},{MinY}, {Width}x{Height}]";

    bool SharesColumnsWith(GridRect other) => MinX < other.MaxX && other.MinX < MaxX;

    bool SharesRowsWith(GridRect other) => MinY < other.MaxY && other.MinY < MaxY;
}
