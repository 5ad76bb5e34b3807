namespace Engine;

/// <summary>The level in small squares, each with how well it is seen now and how well it ever was. Light comes and goes gradually.</summary>
public sealed class Fog
{
    /// <summary>Steps of brightness in a second: from dark to clear takes a quarter.</summary>
    const float Rate = 4 * byte.MaxValue;

    readonly byte[] _pixels;
    Area? _bright;   // around the middles of all cells that show any light
    int? _settledFor;   // the version of the sight that all cells have caught up with
    float _owed;

    public Fog(Area area, float cellSize = 0.5f)
    {
        (Area, CellSize) = (area, cellSize);
        (Width, Height) = ((int)MathF.Ceiling(area.Size.X / cellSize), (int)MathF.Ceiling(area.Size.Y / cellSize));
        _pixels = new byte[2 * Width * Height];
    }

    public Area Area { get; }

    /// <summary>In metres.</summary>
    public float CellSize { get; }

    /// <summary>In cells, along x.</summary>
    public int Width { get; }

    /// <summary>In cells, along z.</summary>
    public int Height { get; }

    /// <summary>Row by row from the south-west; for each cell the best that it was ever seen, then how it is seen now.</summary>
    public ReadOnlySpan<byte> Pixels => _pixels;

    /// <summary>Grows whenever the pixels change, so that a texture is only renewed then.</summary>
    public int Version { get; private set; }

    public bool IsExplored(Vector3 point) => Area.Contains(point.Flat()) && _pixels[IndexOf(CellOf(point.Flat()))] > 0;

    public void ExploreAll()
    {
        for (int cell = 0; cell < Width * Height; cell++)
            _pixels[2 * cell] = byte.MaxValue;
        Version++;
    }

    public void Update(SightRing sight, float delta)
    {
        if (_settledFor == sight.Version)
            return;
        _owed += Rate * delta;
        int most = (int)_owed;
        if (most == 0)
            return;
        _owed -= most;

        Area concerned = new Area(sight.Eye.Flat(), sight.Eye.Flat()).Grow(sight.Radius);
        if (_bright is { } bright)
            concerned = concerned.With(bright.Min).With(bright.Max);
        (int X, int Y) first = CellOf(concerned.Min), last = CellOf(concerned.Max);
        bool hasChanged = false;
        _bright = null;
        for (int y = first.Y; y <= last.Y; y++)
        {
            for (int x = first.X; x <= last.X; x++)
                hasChanged |= Approach((x, y), sight, most);
        }
        if (hasChanged)
            Version++;
        _settledFor = hasChanged ? null : sight.Version;
    }

    /// <summary>Brings a cell nearer to how it is seen, and tells whether that changed it.</summary>
    bool Approach((int X, int Y) cell, SightRing sight, int most)
    {
        Vector2 middle = Area.Min + (CellSize * new Vector2(cell.X + 0.5f, cell.Y + 0.5f));
        int index = IndexOf(cell), before = _pixels[index + 1];
        int target = (int)(sight.Clarity(middle) * byte.MaxValue);
        if (target == 0 && before == 0)
            return false;

        byte now = (byte)Math.Clamp(target, before - most, before + most);
        (_pixels[index], _pixels[index + 1]) = (Math.Max(_pixels[index], now), now);
        if (now > 0)
            _bright = _bright?.With(middle) ?? new(middle, middle);
        return now != before;
    }

    int IndexOf((int X, int Y) cell) => 2 * (cell.X + (cell.Y * Width));

    /// <summary>The nearest, for a point outside.</summary>
    (int X, int Y) CellOf(Vector2 point)
    {
        Vector2 inCells = (point - Area.Min) / CellSize;
        return (Math.Clamp((int)inCells.X, 0, Width - 1), Math.Clamp((int)inCells.Y, 0, Height - 1));
    }
}
