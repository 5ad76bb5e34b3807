namespace Vantor.Desktop.Stages;

/// <summary>A square of brightnesses that can be spread and blurred many cells at a time. Its outermost cells must stay dark.</summary>
sealed class ByteGrid(int side)
{
    // A spare row at both ends, and room for a last whole vector, let every cell have four neighbours.
    byte[] _cells = new byte[((side + 2) * side) + Vector<byte>.Count], _next = new byte[((side + 2) * side) + Vector<byte>.Count];

    public Span<byte> Cells => _cells.AsSpan(side, side * side);

    public Span<byte> Row(int y) => _cells.AsSpan((y + 1) * side, side);

    /// <summary>Each cell takes the brightest of those around it; with a mask, only the cells that are 255 there.</summary>
    public void Spread(int cells, ByteGrid? onlyInto = null)
    {
        for (int pass = 0; pass < cells * 2; pass++)
        {
            int step = pass % 2 == 0 ? 1 : side;
            for (int i = side; i < (side + 1) * side; i += Vector<byte>.Count)
            {
                Vector<byte> own = new(_cells, i), brightest = Vector.Max(own, Vector.Max(new(_cells, i - step), new Vector<byte>(_cells, i + step)));
                (onlyInto is null ? brightest : Vector.ConditionalSelect(new(onlyInto._cells, i), brightest, own)).CopyTo(_next, i);
            }
            (_cells, _next) = (_next, _cells);
        }
    }

    public void Blur(int cells)
    {
        for (int pass = 0; pass < cells * 2; pass++)
        {
            int step = pass % 2 == 0 ? 1 : side;
            for (int i = side; i < (side + 1) * side; i += Vector<byte>.Count)
                Mean(new(_cells, i), Mean(new(_cells, i - step), new(_cells, i + step))).CopyTo(_next, i);
            (_cells, _next) = (_next, _cells);
        }
    }

    /// <summary>Without the overflow that adding them would bring.</summary>
    static Vector<byte> Mean(Vector<byte> one, Vector<byte> other) => (one & other) + ((one ^ other) >>> 1);
}
