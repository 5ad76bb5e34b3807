namespace Vantor.LevelGenerator.Layout;

/// <summary>A cell of the layout, named by its lower left corner, or a step or size in cells. Y is the world's z.</summary>
public readonly record struct GridPoint(int X, int Y)
{
    public static readonly GridPoint Up = new(0, 1), Down = new(0, -1), Left = new(-1, 0), Right = new(1, 0);

    public static IReadOnlyList<GridPoint> Directions { get; } = [Up, Down, Left, Right];

    public static GridPoint operator +(GridPoint a, GridPoint b) => new(a.X + b.X, a.Y + b.Y);

    public static GridPoint operator -(GridPoint a, GridPoint b) => new(a.X - b.X, a.Y - b.Y);

    public static GridPoint operator -(GridPoint a) => new(-a.X, -a.Y);

    /// <summary>The cell in which a point lies.</summary>
    public static GridPoint Containing(Vector2 point) => new((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y));

    public Vector2 ToVector() => new(X, Y);

    public Vector2 Middle() => new(X + 0.5f, Y + 0.5f);

    /// <summary>The middle of one of the cell's four edges.</summary>
    public Vector2 EdgeMiddle(GridPoint direction) => Middle() + (direction.ToVector() / 2);

    public int StepsTo(GridPoint other) => Math.Abs(other.X - X) + Math.Abs(other.Y - Y);

    public float DistanceTo(GridPoint other) => (other - this).ToVector().Length();
}
