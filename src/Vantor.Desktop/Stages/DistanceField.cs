namespace Vantor.Desktop.Stages;

/// <summary>How far each place of an area is from the nearest of some marked places, on a grid.</summary>
sealed class DistanceField
{
    const float Step = 0.5f, Unreached = 100;

    readonly Vector2 _corner;
    readonly int _width, _height;
    readonly float[] _metres;

    /// <summary>Starts with either all places marked, or none.</summary>
    public DistanceField(Area area, bool isMarked)
    {
        (_corner, _width, _height) = (area.Min, (int)(area.Size.X / Step) + 2, (int)(area.Size.Y / Step) + 2);
        _metres = new float[_width * _height];
        Array.Fill(_metres, isMarked ? 0 : Unreached);
    }

    /// <summary>Takes the marks off an area.</summary>
    public void Unmark(Area area)
    {
        Vector2 first = Vector2.Round((area.Min - _corner) / Step), end = Vector2.Round((area.Max - _corner) / Step);
        for (int y = (int)first.Y; y < end.Y; y++)
            _metres.AsSpan((y * _width) + (int)first.X, (int)(end.X - first.X)).Fill(Unreached);
    }

    public void Mark(Vector2 from, Vector2 to)
    {
        int steps = (int)(Vector2.Distance(from, to) / Step * 2) + 1;
        for (int i = 0; i <= steps; i++)
        {
            Vector2 cell = Vector2.Round(CellOf(Vector2.Lerp(from, to, (float)i / steps)));
            _metres[((int)cell.Y * _width) + (int)cell.X] = 0;
        }
    }

    /// <summary>Measures the distances, once all marks are set: one sweep from each of two opposite corners.</summary>
    public void Measure()
    {
        for (int i = _width + 1; i < _metres.Length; i++)
            Relax(i, -1);
        for (int i = _metres.Length - _width - 2; i >= 0; i--)
            Relax(i, 1);
    }

    public float At(Vector2 place)
    {
        Vector2 cell = CellOf(place);
        int x = (int)cell.X, y = (int)cell.Y, i = (y * _width) + x;
        float low = float.Lerp(_metres[i], _metres[i + 1], cell.X - x), high = float.Lerp(_metres[i + _width], _metres[i + _width + 1], cell.X - x);
        return float.Lerp(low, high, cell.Y - y);
    }

    Vector2 CellOf(Vector2 place) => Vector2.Clamp(((place - _corner) / Step) - new Vector2(0.5f), Vector2.Zero, new(_width - 2, _height - 2));

    void Relax(int i, int side)
    {
        int row = i + (side * _width);
        float straight = MathF.Min(_metres[i + side], _metres[row]) + Step;
        float slanted = MathF.Min(_metres[row - 1], _metres[row + 1]) + (Step * 1.414f);
        _metres[i] = MathF.Min(_metres[i], MathF.Min(straight, slanted));
    }
}
