using Raylib_cs;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Stages;

/// <summary>The fog around the middle of the view, as one soft channel: 0 is never seen, a half remembered, 1 in sight.</summary>
sealed class SightMap : IDisposable
{
    /// <summary>Above this, figures begin to show.</summary>
    public const float Glimpsed = 0.1f;

    /// <summary>In cells. The map follows the view in strides, so that its mask is seldom made anew.</summary>
    const int Side = 192, Stride = 16;

    /// <summary>In cells: sight ends at a wall's face, but the whole wall must show, and outdoors the trees behind it.</summary>
    const int IntoWalls = 2, BeyondIndoors = 1, BeyondOutdoors = 7, Softness = 2;

    readonly ByteGrid _grid = new(Side), _offFloor = new(Side);
    Texture2D _texture;
    Fog? _fog;
    (int X, int Y, LevelPainting? Painting) _masked;
    Vector2 _corner;

    /// <summary>White all over when there is no fog.</summary>
    public Texture2D Texture => _fog is null ? new() { Id = Rlgl.GetTextureIdDefault() } : _texture;

    /// <summary>The corner of the map in x and z, and 1 / its side.</summary>
    public Vector3 Frame => _fog is null ? default : new(_corner, 1 / (Side * _fog.CellSize));

    public void Update(Fog? fog, LevelPainting? painting, Vector3 focus)
    {
        _fog = fog;
        if (fog is null)
            return;
        Vector2 first = (Vector2.Round((new Vector2(focus.X, focus.Z) - fog.Area.Min) / fog.CellSize / Stride) * Stride) - new Vector2(Side / 2);
        _corner = fog.Area.Min + (first * fog.CellSize);
        Copy(fog, (int)first.X, (int)first.Y);
        if (_masked != ((int)first.X, (int)first.Y, painting))
            Mask(fog, painting);
        _masked = ((int)first.X, (int)first.Y, painting);
        _grid.Spread(IntoWalls);
        _grid.Spread(painting is { IsOutdoors: true } ? BeyondOutdoors : BeyondIndoors, onlyInto: _offFloor);
        _grid.Blur(Softness);
        Upload();
    }

    public float At(Vector3 place)
    {
        if (_fog is null)
            return 1;
        var (x, y) = CellOf(place, _fog);
        return _grid.Row(y)[x] / 255f;
    }

    /// <summary>1 in plain sight, and 0 for what is only remembered: nothing sparkles there.</summary>
    public float ClarityAt(Vector3 place) => Math.Clamp((At(place) - 0.52f) * 3, 0, 1);

    public bool ShowsAnyOf(Bounds box)
    {
        if (_fog is null)
            return true;
        var (left, bottom) = CellOf(box.Min, _fog);
        var (right, top) = CellOf(box.Max, _fog);
        for (int y = bottom; y <= top; y++)
        {
            if (_grid.Row(y)[left..(right + 1)].ContainsAnyExcept((byte)0))
                return true;
        }
        return false;
    }

    public void Dispose() => Raylib.UnloadTexture(_texture);

    (int X, int Y) CellOf(Vector3 place, Fog fog)
    {
        Vector2 cell = (new Vector2(place.X, place.Z) - _corner) / fog.CellSize;
        return (Math.Clamp((int)cell.X, 0, Side - 1), Math.Clamp((int)cell.Y, 0, Side - 1));
    }

    /// <summary>Leaves a dark rim that is wider than sight spreads, since all beyond the map looks like its edge.</summary>
    void Copy(Fog fog, int left, int bottom)
    {
        const int Rim = IntoWalls + BeyondOutdoors + Softness + 1;
        _grid.Cells.Clear();
        int from = Math.Max(Rim, -left), to = Math.Min(Side - Rim, fog.Width - left);
        for (int y = Math.Max(Rim, -bottom); y < Math.Min(Side - Rim, fog.Height - bottom); y++)
        {
            ReadOnlySpan<byte> pairs = fog.Pixels[((bottom + y) * fog.Width * 2)..];
            Span<byte> row = _grid.Row(y);
            for (int x = from; x < to; x++)
                row[x] = (byte)((pairs[(left + x) * 2] + pairs[((left + x) * 2) + 1] + 1) / 2);
        }
    }

    void Mask(Fog fog, LevelPainting? painting)
    {
        for (int y = 0; y < Side; y++)
        {
            Span<byte> row = _offFloor.Row(y);
            for (int x = 0; x < Side; x++)
                row[x] = painting?.IsFloor(_corner + (new Vector2(x + 0.5f, y + 0.5f) * fog.CellSize)) == false ? byte.MaxValue : byte.MinValue;
        }
    }

    void Upload()
    {
        if (_texture.Id == 0)
            _texture = Textures.From(_grid.Cells, new(Side, Side), PixelFormat.UncompressedGrayscale);
        else
            Raylib.UpdateTexture(_texture, (ReadOnlySpan<byte>)_grid.Cells);
    }
}
