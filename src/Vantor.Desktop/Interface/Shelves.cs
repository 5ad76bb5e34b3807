using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Interface;

/// <summary>Hands out places on a sheet, row by row. A row takes only things of about its height, so one icon wastes no row of letters.</summary>
sealed class Shelves(PixelSize sheet)
{
    const int HeightStep = 8;

    readonly Dictionary<int, (int X, int Y)> _nextByHeight = [];
    int _usedHeight;

    public bool IsHalfFull => _usedHeight > sheet.Height / 2;

    /// <summary>Null when there is no room left for something of this size.</summary>
    public Box? Take(int width, int height)
    {
        int shelfHeight = (height + HeightStep - 1) / HeightStep * HeightStep;
        if (!_nextByHeight.TryGetValue(shelfHeight, out (int X, int Y) next) || next.X + width > sheet.Width)
        {
            if (width > sheet.Width || _usedHeight + shelfHeight > sheet.Height)
                return null;
            next = (0, _usedHeight);
            _usedHeight += shelfHeight;
        }
        _nextByHeight[shelfHeight] = (next.X + width, next.Y);
        return new(new(next.X, next.Y), new(width, height));
    }

    /// <summary>Begins on an empty sheet.</summary>
    public void Clear(PixelSize size)
    {
        _nextByHeight.Clear();
        (sheet, _usedHeight) = (size, 0);
    }
}
