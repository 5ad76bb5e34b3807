namespace Vantor.Desktop.Interface;

/// <summary>Hands out places in a square, row by row. A row takes only things of about its height, so one icon wastes no row of letters.</summary>
sealed class Shelves(int side)
{
    const int HeightStep = 8;

    readonly Dictionary<int, (int X, int Y)> _nextByHeight = [];
    int _usedHeight;

    /// <summary>Null when there is no room left for something of this size.</summary>
    public Box? Take(int width, int height)
    {
        int shelfHeight = (height + HeightStep - 1) / HeightStep * HeightStep;
        if (!_nextByHeight.TryGetValue(shelfHeight, out (int X, int Y) next) || next.X + width > side)
        {
            if (width > side || _usedHeight + shelfHeight > side)
                return null;
            next = (0, _usedHeight);
            _usedHeight += shelfHeight;
        }
        _nextByHeight[shelfHeight] = (next.X + width, next.Y);
        return new(new(next.X, next.Y), new(width, height));
    }

    public void Clear()
    {
        _nextByHeight.Clear();
        _usedHeight = 0;
    }
}
